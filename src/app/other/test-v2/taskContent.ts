import {NodeBId, NodeName, TestGameId} from '@/constants/testV2';
import type {TestV2Item, TestV2Node} from '@/models/test/testV2Records';

/** A marker may lie at any depth. */
const asksForVoice = (nodes: readonly TestV2Node[]): boolean =>
  nodes.some(
    ({bid, name, nodes: inner = []}) => (bid === NodeBId.Image && name === NodeName.Record) || asksForVoice(inner),
  );

const linesOf = ({bid, text = '', texts = []}: TestV2Node) =>
  bid === NodeBId.Label ? [text] : texts.map(run => (run.text ?? '').replace(/[\r\n]+/g, ''));

/** What the page of a task says and shows, each in the order of the page. */
export function contentOf({editor}: Pick<TestV2Item, 'editor'>) {
  const nodes = editor?.nodes ?? [];
  const parts = nodes.filter(({bid}) => bid === NodeBId.Page).flatMap(page => page.nodes ?? []);
  const named = (name: NodeName, ...kinds: NodeBId[]) =>
    parts.filter(part => part.name === name && part.bid !== undefined && kinds.includes(part.bid));
  const filesOf = (name: NodeName, kind: NodeBId) =>
    named(name, kind).flatMap(({file}) => (file?.uri ? [file.uri] : []));
  return {
    title: parts.findLast(({name}) => name === NodeName.Title)?.texts?.[0]?.text ?? '',
    pictures: filesOf(NodeName.QuestionImage, NodeBId.Image),
    videos: filesOf(NodeName.QuestionVideo, NodeBId.Video),
    lines: named(NodeName.QuestionText, NodeBId.RichText, NodeBId.Label).flatMap(linesOf),
    tips: named(NodeName.TipText, NodeBId.Label).flatMap(linesOf),
    isAnsweredByVoice: asksForVoice(nodes),
  };
}

export const gameOf = ({template}: Pick<TestV2Item, 'template'>) => template?.gameId || TestGameId.Writing;

/** A newer kind of task can't be answered here, and must not hold up those that can. */
export const isAnswerableTask = (task: TestV2Item) => Object.values(TestGameId).includes(gameOf(task));

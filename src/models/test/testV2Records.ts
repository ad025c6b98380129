import type {NodeBId, TestGameId, TestStage} from '@/constants/testV2';

/** A part of a page that was made in the editor. `name` is a `NodeName` where it matters. */
export type TestV2Node = {
  id?: string | number;
  bid?: NodeBId;
  name?: string;
  text?: string;
  /** The runs of a rich text. */
  texts?: readonly {text?: string}[];
  file?: {uri?: string};
  nodes?: readonly TestV2Node[];
};

/** One task of such homework. */
export type TestV2Item = {
  id: number;
  name?: string;
  stage?: TestStage;
  /** A missing one means writing. */
  template?: {gameId?: TestGameId};
  /** `uris` lead to the files that the page can't do without. */
  editor?: {uris?: readonly string[]; nodes?: readonly TestV2Node[]};
  /** The picture that the child may keep to write on; the service spells its name so. */
  form?: {data?: {dowloadImage?: {uri?: string}}};
};

/** What a teacher gives stars for, up to three each. */
export type ReviewScores = Partial<
  Record<'standingPosture' | 'pronunciation' | 'emotion' | 'accuracy' | 'fluency' | 'logic' | 'language', number>
>;

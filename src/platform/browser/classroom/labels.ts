/** Texts and labels of the classroom, by the engine's codes for languages. */
const LABELS = {
  leave: {EN: 'Leave the classroom', CN: '离开教室', JA: '教室を出る', KO: '교실 나가기'},
  again: {EN: 'Try again', CN: '再试一次', JA: 'もう一度', KO: '다시 하기'},
  done: {EN: 'Done', CN: '完成', JA: '完了', KO: '완료'},
  play: {EN: 'Play', CN: '播放', JA: '再生', KO: '재생'},
  pause: {EN: 'Pause', CN: '暂停', JA: '一時停止', KO: '일시 정지'},
  hand: {EN: 'Raise your hand', CN: '举手', JA: '手を挙げる', KO: '손 들기'},
  replay: {EN: 'Video Playback', CN: '视频回放', JA: 'レッスン録画', KO: '수업 다시 보기'},
};

export type LabelOf = (what: keyof typeof LABELS) => string;

export const labelsIn =
  (language?: string | null): LabelOf =>
  what =>
    (LABELS[what] as Record<string, string>)[language ?? ''] ?? LABELS[what].EN;

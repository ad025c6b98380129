const PARTS: Record<number, string | undefined> = {2: '上下', 3: '上中下'};

/** The replays of a lesson in their order. Those of a class in two or three parts tell which part they are. */
export const namedReplays = <Replay extends {videoIndex: number}>(replays: readonly Replay[]) =>
  [...replays]
    .sort((one, other) => one.videoIndex - other.videoIndex)
    .map((replay, index) => {
      const part = PARTS[replays.length]?.[index];
      return {replay, name: part ? `智学课（${part}）` : '智学课'};
    });

const PARTS: Record<number, string | undefined> = {2: '上下', 3: '上中下'};

/** The names of a lesson's replays: those of a class in two or three parts tell which it is. */
export const replayNames = (count: number) =>
  Array.from({length: count}, (_, index) => {
    const part = PARTS[count]?.[index];
    return part ? `智学课（${part}）` : '智学课';
  });

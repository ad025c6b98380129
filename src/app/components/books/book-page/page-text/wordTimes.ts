import type {TimeBaseEntry} from '@/models/book/bookRecords';

/** When a word is spoken, in seconds from the beginning of its sentence's sound. */
export type WordTime = {begin: number; end: number};

/**
 * The times of the spoken words, in their order. A word without a time gets that of the word before it, and is left out
 * if there is none.
 */
export function formatTimeBase(entries: readonly TimeBaseEntry[] = []): WordTime[] {
  const times: WordTime[] = [];
  for (const {name = '', begin, end} of entries) {
    if (begin && end) {
      const [begins, ends] = [begin.split(','), end.split(',')];
      // "ice-cream" may be one name with two times.
      const count = Math.max(name.trim().split(/\s+/).length, begins.length);
      const at = (values: string[], index: number) => Number(values[index] ?? values.at(-1));
      for (let index = 0; index < count; index += 1) times.push({begin: at(begins, index), end: at(ends, index)});
    } else if (times.length > 0) times.push(times.at(-1)!);
  }
  return times;
}

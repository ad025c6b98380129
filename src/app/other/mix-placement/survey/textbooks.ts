import type {TextKey} from '@/localization/catalogue';

const UNKNOWN_BOOKS = 0;
const OTHER_BOOKS = 20;

type Series = {name: TextKey; /** The ids of its books, from level 1 on. */ books: readonly number[]};

/** The textbooks that many children learn with. */
export const STUDY_BOOKS: readonly Series[] = [
  {name: 'placement.studyBook0', books: [1, 2, 3, 4, 5, 6]},
  {name: 'placement.studyBook1', books: [7, 8, 9, 10]},
  {name: 'placement.studyBook2', books: [11, 12, 13, 14, 15, 16]},
  // 20 stands for other books.
  {name: 'placement.studyBook3', books: [17, 18, 19, 21]},
];

/**
 * The books that a child has learned with: at most one of each series, by its id. `generalAnswer` says that there were
 * others, or that the parent doesn't know.
 */
export type KnownBooks = {bySeries: readonly (number | undefined)[]; generalAnswer?: 'others' | 'unknown'};

/** The ids of the books as the survey sends them, as in "3,9,20". An empty text when nothing is chosen. */
export function bookIds({bySeries, generalAnswer}: KnownBooks) {
  if (generalAnswer === 'unknown') return String(UNKNOWN_BOOKS);
  return [...bySeries, generalAnswer && OTHER_BOOKS].filter(id => id !== undefined).join();
}

/** Once a book is chosen, the answer "unknown" no longer counts. */
export const withBook = ({bySeries, generalAnswer}: KnownBooks, series: number, id: number): KnownBooks => ({
  bySeries: STUDY_BOOKS.map((_, index) => (index === series ? id : bySeries[index])),
  generalAnswer: generalAnswer === 'unknown' ? undefined : generalAnswer,
});

import type {Score} from './bookings.ts';
import {once, readData} from './data.ts';

type Source = {
  /** The child's own shelf has single pieces in place of collections. */
  library: {shelf: string; collections?: {name: string; books: {name: string; pieces: string[]}[]}[]}[];
};

/** Every piece of the score library with the book, the collection and the shelf that it stands in. */
const pianoPieces = once(() => {
  const {library} = readData<Source>('courses/piano');
  let [collectionId, bookId, scoreId] = [6000, 6100, 6200];
  return library.flatMap(({shelf, collections = []}) =>
    collections.flatMap(({name: collectionName, books}) => {
      collectionId++;
      return books.flatMap(({name: bookName, pieces}) => {
        const book = {shelf, collectionId, collectionName, bookId: ++bookId, bookName};
        return pieces.map(scoreName => ({...book, scoreId: ++scoreId, scoreName}));
      });
    }),
  );
});

/** The two pieces that a child practises around a lesson. */
export const scoresOf = (appointmentId: number, lessonIndex: number): Score[] =>
  pianoPieces()
    .slice(lessonIndex, lessonIndex + 2)
    .map(({collectionId, bookId, bookName, scoreId, scoreName}, index) => ({
      id: appointmentId * 10 + index,
      appointmentId,
      collectionId,
      scoreType: 0,
      bookId,
      scoreId,
      bookName,
      scoreName,
    }));

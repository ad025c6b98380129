import type {Score} from './bookings.ts';
import {once, readData} from './data.ts';
import {pick} from './timetable.ts';

/** Its pages are drawings, or so many made-up ones. */
type PieceSource = string | {name: string; pages: string[] | number};
type BookSource = {name: string; cover: string; isUnpublished?: boolean; pieces: PieceSource[]};
type Source = {
  /** The child's own shelf has single pieces in place of collections. */
  library: {shelf: string; collections?: {name: string; books: BookSource[]}[]; pieces?: PieceSource[]}[];
};

const SERIES_IDS: Record<string, number | undefined> = {基础教材: 2, 考级教材: 1, 其他教材: 17};

/** Paths on the resource host. */
function pagesOf(piece: PieceSource, id: number) {
  const pages = typeof piece === 'string' ? 1 + pick(2, id) : piece.pages;
  if (typeof pages !== 'number') return pages.map(page => `/scores/${page}.svg`);
  return Array.from({length: pages}, (_, page) => `/drawn/music/${id}/${page + 1}.svg`);
}
const nameOf = (piece: PieceSource) => (typeof piece === 'string' ? piece : piece.name);

const source = once(() => readData<Source>('courses/piano').library);

/** The score library, from its series down to its pieces. */
export const pianoLibrary = once(() => {
  let [collectionId, bookId, scoreId] = [6000, 6100, 6200];
  return source().flatMap(({shelf, collections = []}) =>
    collections.map(({name: collectionName, books}) => {
      collectionId++;
      return {
        seriesId: SERIES_IDS[shelf],
        id: collectionId,
        name: collectionName,
        books: books.map(({name: bookName, cover, isUnpublished = false, pieces}) => ({
          id: ++bookId,
          collectionId,
          name: bookName,
          logoUri: `/drawn/score-book/${cover}.svg`,
          published: !isUnpublished,
          pieces: pieces.map(piece => ({
            id: ++scoreId,
            name: nameOf(piece),
            bookId,
            bookName,
            collectionId,
            scoreUris: pagesOf(piece, scoreId),
          })),
        })),
      };
    }),
  );
});
export const pianoBooks = once(() => pianoLibrary().flatMap(({books}) => books));
export const pianoPieces = once(() => pianoBooks().flatMap(({pieces}) => pieces));

/** What families have uploaded before they sign in for the first time. */
export const firstOwnScores = () =>
  source()
    .flatMap(({pieces = []}) => pieces)
    .map((piece, index) => ({title: nameOf(piece), scoreUris: pagesOf(piece, index)}));

/** The two pieces that a child practises around a lesson. */
export const scoresOf = (appointmentId: number, lessonIndex: number): Score[] =>
  pianoPieces()
    .slice(lessonIndex, lessonIndex + 2)
    .map(({id: scoreId, name: scoreName, collectionId, bookId, bookName}, index) => ({
      ...{
        id: appointmentId * 10 + index,
        appointmentId,
        collectionId,
        scoreType: 0,
        bookId,
        scoreId,
        bookName,
        scoreName,
      },
    }));

/** A made-up page of a piece: five systems for two hands, the name above the first. */
export function drawMusic(scoreId: number, page: number) {
  const piece = pianoPieces().find(({id}) => id === scoreId);
  if (!piece) return undefined;
  const [left, right, gap] = [90, 1035, 16];
  const staves = Array.from({length: 10}, (_, staff) => 250 + Math.floor(staff / 2) * 260 + (staff % 2) * 120);
  const lines = staves.map(top =>
    Array.from({length: 5}, (_, line) => `M${left} ${top + line * gap}H${right}`).join(''),
  );
  const bars = staves
    .filter((_, staff) => staff % 2 === 0)
    .flatMap(top => [0, 1, 2, 3, 4].map(bar => `M${left + (bar * (right - left)) / 4} ${top}v${120 + 4 * gap}`));
  const notes = staves.flatMap((top, staff) =>
    Array.from({length: 16}, (_, note) => {
      const [x, y] = [left + 40 + note * 59, top + (gap / 2) * pick(9, scoreId, page, staff, note)];
      const stem = y > top + 2 * gap ? `M${x + 9} ${y}v-56` : `M${x - 9} ${y}v56`;
      return {head: `<ellipse cx="${x}" cy="${y}" rx="10" ry="7.5" transform="rotate(-20 ${x} ${y})"/>`, stem};
    }),
  );
  const title = page === 1 ? `<text x="562" y="170" font-size="48" text-anchor="middle">${piece.name}</text>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1125" height="1590" viewBox="0 0 1125 1590">
    <path d="M0 0h1125v1590H0z" fill="#FFFFFF"/>
    <path d="${lines.join('')}${bars.join('')}" stroke="#282B31" stroke-width="1.6"/>
    <g fill="#282B31">${title}${notes.map(({head}) => head).join('')}
      <text x="562" y="1550" font-size="24" text-anchor="middle">${page}</text></g>
    <path d="${notes.map(({stem}) => stem).join('')}" stroke="#282B31" stroke-width="3"/>
  </svg>`;
}

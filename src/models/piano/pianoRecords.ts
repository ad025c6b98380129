import type {ClassScore} from '../appointment/appointmentRecords';

// Pictures of the library are paths on the resource host, those of a family's own scores whole addresses.

/** Books of one kind within a series. */
export type PianoCollectionRecord = {id: number; name: string};

export type PianoBookRecord = {
  id: number;
  name: string;
  logoUri?: string;
  scoresCount?: number;
  /** A collection shows no others. */
  published?: boolean;
};

/** A book with its pieces. */
export type PianoBookDetailRecord = {
  name: string;
  logoUri?: string;
  scoresCount?: number;
  scores: readonly {id: number; name: string}[];
};

/** A piece with the pictures of its pages. */
export type PianoScoreDetailRecord = {name: string; scoreUris: readonly string[]};

/** A piece as a search finds it. */
export type PianoScoreSearchRecord = {id: number; name: string; bookId: number; collectionId?: number};

/** From 1 on the book is finished. */
export type PianoBookProgressRecord = {bookId: number; progress?: number};

/** With status 1 the piece is finished. */
export type PianoScoreProgressRecord = {scoreId: number; status?: number};

/** A score that the family has uploaded, with the pictures of its pages. */
export type PersonalScoreRecord = {id: number; title: string; scoreUris: readonly string[]};

/** What names a score when it is added to a class. One without a `scoreType` comes from the library. */
export type ScoreChoice = Pick<ClassScore, 'scoreType' | 'collectionId' | 'bookId' | 'scoreId'>;

import type {RoomReviewRecord} from '@/models/report/reportRecords';

/** Most English lessons are called by their number. */
export const courseAndLesson = (course: string, lesson: string) =>
  `${course} - ${/^\d/.test(lesson) ? 'Lesson' : ''}${lesson}`;

/** The first two pieces that were practised, a line each. */
export function piecesTitle(scores: RoomReviewRecord['pianoScores'] | null) {
  const [first = '', second] = (scores ?? []).flatMap(({scoreName}) => scoreName || []);
  return second ? `${first}\n${second}...` : first;
}

import type {ListedLesson} from './listedLessons';

/** For a list's `onNear`: asks for the free seats of each unit once, when the list comes near it. */
export function seatsByUnit(
  rows: readonly Pick<ListedLesson, 'unit' | 'lesson'>[],
  ask: (lessonIds: readonly number[]) => void,
) {
  const asked = new Set<number>();
  return (near: number) => {
    if (asked.has(near)) return;
    asked.add(near);
    ask(rows.filter(({unit}) => unit === near).map(({lesson}) => lesson.id));
  };
}

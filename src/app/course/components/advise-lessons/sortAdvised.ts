import type {NamedLesson} from '@/models/test/testRecords';

const placeOf = ({name}: NamedLesson) => (/^\d+$/.test(name) ? Number(name) : Infinity);

/** Each advised lesson once, by its number. Those that have names come last, as the service lists them. */
export const sortAdvised = (lessons: readonly NamedLesson[]) =>
  [...new Map(lessons.map(lesson => [`${lesson.id} ${lesson.name}`, lesson])).values()].sort((one, other) =>
    placeOf(one) === placeOf(other) ? 0 : placeOf(one) - placeOf(other),
  );

import {SUBJECTS} from '../sandbox/school/subjects.ts';
import {CourseSeriesId} from '../src/constants/courses.ts';

const {english, art, thinking, piano, math} = SUBJECTS;
const pictureBooks = SUBJECTS['picture-books'];

/** The lists of lessons, as parameters of `LessonListPage`. */
export const LESSON_LISTS = {
  english: {appId: english.appId, seriesId: CourseSeriesId.Base},
  reach: {appId: english.appId, seriesId: CourseSeriesId.Reach},
  advancedEnglish: {appId: english.appId, seriesId: CourseSeriesId.Advance1v1},
  englishReading: {appId: english.appId, seriesId: CourseSeriesId.ReadBook1v1},
  art: {appId: art.appId, seriesId: CourseSeriesId.Art},
  /** Children who began with thinking long ago have the list `thinking`, all others `puzzle`. */
  thinking: {appId: thinking.appId, seriesId: CourseSeriesId.Thinking},
  puzzle: {appId: thinking.appId, seriesId: CourseSeriesId.Puzzle},
  schoolMath: {appId: math.appId, seriesId: CourseSeriesId.MathK12},
  piano: {appId: piano.appId, seriesId: CourseSeriesId.Piano},
  pictureBooks: {appId: pictureBooks.appId, seriesId: CourseSeriesId.ReadTrainingCamp},
  dailyPhonics: {appId: pictureBooks.appId, seriesId: CourseSeriesId.PhonicsDaily, campId: 4501},
};

/** What a child does with a picture book, as the `bookMode` of `PictureBookContentPage`. */
export const BOOK_MODE = {readAloud: 1, dub: 2};

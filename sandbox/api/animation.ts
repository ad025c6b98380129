import {fields, integer, text} from '../fields.ts';
import {findLesson} from '../school/catalogue.ts';
import {textbooksOf} from '../school/textbooks.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

/** What an entry opens, by the app's numbers. */
const TYPE = {songs: 0, phonics1: 1, phonics2: 2, classes: 3, video: 4, book: 5, videos: 6, song: 7};

const entry = (type: number, name: string, nameEn: string, picture: string, more: object = {}) => {
  const logoUrl = `/animation/${picture}.svg`;
  return {type, name, nameEn, logoUrl, logoUrlEn: logoUrl, ...more};
};

const FREE = {
  name: '免费儿歌',
  nameEn: 'Free songs',
  isFree: true,
  listData: [
    entry(TYPE.songs, '儿歌', 'Songs', 'free-songs'),
    entry(TYPE.phonics1, '自然拼读 L1', 'Phonics L1', 'free-phonics-1'),
    entry(TYPE.phonics2, '自然拼读 L2', 'Phonics L2', 'free-phonics-2'),
  ],
};
const ENGLISH = {
  name: '英语动画课',
  nameEn: 'English videos',
  appId: 0,
  listData: [
    entry(TYPE.video, '英语启蒙', 'English Starter', 'course-starter', {courseId: 169}),
    entry(TYPE.song, '启蒙儿歌', 'Starter Songs', 'course-starter-songs', {courseId: 352}),
    entry(TYPE.classes, '自然拼读 L1', 'Phonics L1', 'course-phonics-1', {courseId: 14}),
    entry(TYPE.classes, '自然拼读 L2', 'Phonics L2', 'course-phonics-2', {courseId: 15}),
    entry(TYPE.classes, '英语基础 L1', 'General English L1', 'course-general-1', {courseId: 1}),
    entry(TYPE.classes, '英语基础 L2', 'General English L2', 'course-general-2', {courseId: 2, forbidden: true}),
    entry(TYPE.classes, '英语基础 L3', 'General English L3', 'course-general-3', {courseId: 3}),
    entry(TYPE.classes, '英语基础 L4', 'General English L4', 'course-general-4', {courseId: 4}),
  ],
};
const THINKING = {
  name: '思维动画课',
  nameEn: 'Thinking videos',
  appId: 3,
  buyVisible: true,
  listData: [197, 199, 196].map((courseId, index) => {
    const level = `L${index + 1}`;
    return entry(TYPE.videos, `思维启蒙 ${level}`, `Thinking ${level}`, `course-thinking-${index + 1}`, {courseId});
  }),
};
const BOOKS = {
  name: '绘本动画课',
  nameEn: 'Picture book videos',
  buyVisible: true,
  listData: [entry(TYPE.book, '英文绘本', 'Picture Books', 'course-picture-books', {courseId: 302})],
};

/** The courses that children watch as videos, and how far each child has watched them. */
export default function animation(service: Service, {school}: World) {
  service.staticJson('/app/parent/animation/data.json', () => [FREE, ENGLISH]);
  service.staticJson('/app/parent/animation/dataOther.json', () => [THINKING, BOOKS]);
  service.get('/s/textbooks', {}, ({child}) => ({results: textbooksOf(child.id)}));

  const video = fields({
    videoTime: integer({minimum: 1}),
    watchTime: integer({minimum: 0}),
    idx: text({pattern: '^\\d+$'}),
  });
  service.post('/s/progress/courses/:courseId/lessons/:lessonId/video', {body: video}, ({params, body, child}) => {
    const lesson = findLesson(Number(params.lessonId));
    if (lesson?.chapter.course.id !== Number(params.courseId)) throw new Refusal('course.lesson.not.match');
    school.progress.watch(child.id, lesson.id, body);
  });
}

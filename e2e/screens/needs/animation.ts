import type {Needs} from '../screens.ts';

const course = (courseId: number, type: number, title: string) => ({params: {courseId, type, title}});

export const needs: Needs = {
  'AnimationPage, signed out': {isGuest: true},
  VideoListPage: {params: {type: 0, title: 'Songs'}},
  AnimationLessonListPage: course(169, 4, '英语启蒙'),
  'AnimationLessonListPage, books': course(302, 5, 'Picture Books'),
  'AnimationLessonListPage, classes': course(15, 3, '自然拼读 L2'),
  'AnimationLessonListPage, thinking': course(197, 6, '思维启蒙 L1'),
  'AnimationLessonListPage, songs': course(352, 7, '启蒙儿歌'),
  BookVideoPage: {params: {courseId: 2}},
  'BookVideoPage, videos': {params: {courseId: 169}},
  'BookVideoPage, signed out': {isGuest: true, params: {courseId: 2}},
  BookVideoLevelPage: {params: {courseId: 2}},
};

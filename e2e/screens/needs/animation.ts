import {AnimationType} from '../../../src/constants/animation.ts';
import type {Needs} from '../screens.ts';

const course = (courseId: number, type: AnimationType, title: string) => ({params: {courseId, type, title}});

export const needs: Needs = {
  'AnimationPage, signed out': {isGuest: true},
  VideoListPage: {params: {type: AnimationType.EnglishSong, title: 'Songs'}},
  AnimationLessonListPage: course(169, AnimationType.Video, '英语启蒙'),
  'AnimationLessonListPage, books': course(302, AnimationType.Book, 'Picture Books'),
  'AnimationLessonListPage, classes': course(15, AnimationType.Classroom, '自然拼读 L2'),
  'AnimationLessonListPage, thinking': course(197, AnimationType.ThinkingVideo, '思维启蒙 L1'),
  'AnimationLessonListPage, songs': course(352, AnimationType.StartSong, '启蒙儿歌'),
  BookVideoPage: {params: {courseId: 2}},
  'BookVideoPage, videos': {params: {courseId: 169}},
  'BookVideoPage, signed out': {isGuest: true, params: {courseId: 2}},
  BookVideoLevelPage: {params: {courseId: 2}},
};

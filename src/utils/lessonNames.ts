import {STARTER_LEVEL} from '@/constants/courses';

/** Lessons and levels have English names in every language. */

export const getLessonName = (name: string = '') => (/^\d+$/.test(name) ? `Lesson ${name}` : name);

export const getLevelName = (level: number = 1) => (level === STARTER_LEVEL ? 'Starter' : `Level ${level}`);

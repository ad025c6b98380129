import type {Lesson} from './catalogue.ts';
import type {Progress} from './progress.ts';

type Files = {homeworkVoice?: string; homeworkVideo?: string; homeworkImage?: string};
type Comment = {reviewedText?: string; reviewedVoice?: string; reviewedVideo?: string};

const TASKS = [
  {
    content: '画一画你家里的一种小动物，写上它的英文名字，拍照交给老师。',
    logoUri: '/lessons/on-the-farm.svg',
    answerType: 'photo',
  },
  {
    content: '听一听老师唱的歌，再用英语唱给爸爸妈妈听，把你的歌声录下来吧！',
    soundUri: '/sounds/good-night-little-star.mp3',
    answerType: 'record',
  },
  {
    content: '跟着视频数一数小鸭子，再拍一段自己的小视频：Ten little ducks!',
    videoUri: '/films/ten-ducks.mp4',
    answerType: 'video',
  },
] as const;

/** What is done at home after a lesson at a school: by photo, voice and video in turn. */
export function schoolHomework(number: number, picture: string): Lesson['homework'] {
  const {answerType, ...task} = TASKS[(number - 1) % TASKS.length]!;
  return [{...task, logos: [picture], sections: [{answerType}]}];
}

/** What children have handed in for such lessons. */
export class Homework {
  private readonly progress: Progress;
  private latest?: {childId: number; lessonId: number};

  constructor(progress: Progress) {
    this.progress = progress;
  }

  of = (childId: number, lessonId: number) =>
    this.progress.ofLesson(childId, lessonId).homework as (Files & Comment & {createdAt: number}) | null | undefined;

  handIn(childId: number, lessonId: number, files: Files) {
    this.latest = {childId, lessonId};
    const createdAt = Math.floor(Date.now() / 1000);
    this.progress.change(childId, lessonId, {homework: {...this.of(childId, lessonId), ...files, createdAt}});
  }

  /** The teacher says something to what was handed in last. Answers whether there is anything. */
  comment(comment: Comment) {
    if (!this.latest) return false;
    const {childId, lessonId} = this.latest;
    const reviewedAt = Math.floor(Date.now() / 1000);
    this.progress.change(childId, lessonId, {homework: {...this.of(childId, lessonId), ...comment, reviewedAt}});
    return true;
  }
}

import {once, readData, type Text} from './data.ts';

type Story = {
  title: Text;
  intro: Text;
  picture: string;
  newWords: Record<string, {kind: string; zh: string}>;
  pages: {
    picture: string;
    /** Where the picture has room for the sentences of a lesson's material. */
    text: 'above' | 'below';
    ink: string;
    /** `print` is what stands on the page where it isn't written as it is spoken. `at` is in thousandths of the page. */
    sentences: {en: string; zh: string; print?: string; at?: [x: number, y: number, width: number]}[];
  }[];
};
const stories = once(() =>
  readData<Story[]>('stories').map(story => ({
    ...story,
    /** The story as one sound. */
    audio: `/stories/${story.title.en.toLowerCase().replace(/\W+/g, '-').replace(/-$/, '')}.mp3`,
  })),
);

/** The last story has all that is hard to set and to read along. Only the book of its name tells it. */
const STAND_INS = 5;

/** One of the written stories, the same for the same id. */
export const storyOf = (id: number) => stories()[id % STAND_INS]!;
/** What a book tells. The written stories stand in for the books that have a title only. */
export const storyOfBook = (id: number, title: string) =>
  stories().find(story => story.title.en === title) ?? storyOf(id);
export const storyHeardAt = (audio: string) => stories().find(story => story.audio === audio);

import {findLesson} from './catalogue.ts';
import {once, readData, type Text} from './data.ts';
import {soundOf, timesOf, wordOf} from './words.ts';

type Source = {
  title: Text;
  intro?: Text;
  picture: string;
  newWords: Record<string, {kind: string; zh: string}>;
  pages: {
    picture: string;
    /** Where the page has room for the sentences. */
    text: 'above' | 'below';
    ink: string;
    sentences: {en: string; zh: string; at?: [x: number, y: number, width: number]}[];
  }[];
};
const stories = once(() => readData<Source[]>('stories'));

/** One of the written stories, the same for the same id. */
export const storyOf = (id: number) => stories()[id % stories().length]!;

/** The pages are 640 wide and 360 high. */
const PAGE_WIDTH = 640;
const LINE = {top: {above: 24, below: 252}, height: 44, left: 48, width: 544};

/**
 * A picture book with its pages, sounds and the time of every word. The five written stories stand in for the books that
 * have a title only; a book has the id of its lesson.
 */
export function bookOf(id: number) {
  const lesson = findLesson(id);
  if (!lesson?.books.length) return undefined;
  const story = stories().find(({title}) => title.en === lesson.name) ?? storyOf(id);
  const meaningOf = (word: string) => story.newWords[word]?.zh ?? wordOf(word)?.zh;
  return {
    id,
    name: lesson.name,
    logoUri: lesson.books[0]!.logo,
    introductionScript: story.intro?.en ?? lesson.description,
    mobilePages: story.pages.map(({picture, text, ink, sentences}, page) => ({
      id: id * 100 + page,
      logoUri: `/${picture}.svg`,
      sentences: sentences.map(({en, zh, at}, line) => {
        const [axisX, axisY, width] = at ?? [LINE.left, LINE.top[text] + line * LINE.height, LINE.width];
        return {
          englishSentence: en,
          chineseSentence: zh,
          englishAudio: soundOf(en),
          timeBase: timesOf(en).map(([name, begin, end]) => ({
            name,
            begin: String(begin / 1000),
            end: String(end / 1000),
          })),
          words: [...new Set(en.toLowerCase().match(/[a-z']+/g))].flatMap(word => {
            const translation = meaningOf(word);
            return translation ? [{word, translation}] : [];
          }),
          config: {
            ...{base: PAGE_WIDTH, axisX, axisY, width, height: LINE.height},
            ...{fontSize: 24, lineHeight: 34, fontColor: ink === 'white' ? '#FFFFFF' : '#282B31'},
            ...{fontFamily: 'GothamRounded-Bold', textAlign: at ? 'left' : 'center', highlightColor: '', degree: 0},
          },
        };
      }),
    })),
  };
}

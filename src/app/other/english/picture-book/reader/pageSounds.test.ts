import {BookMode} from '@/constants/books';
import type {LoadedBook} from './loadBook';
import {pageSounds} from './pageSounds';

const [STORY, OWN_VOICE] = ['https://files.example.com/story.mp3', 'https://files.example.com/own.mp3'];
const book = {
  name: 'Pip',
  pages: [{id: 1, sentences: [{englishSentence: 'Good morning!', englishAudio: STORY}, {englishSentence: 'Pip'}]}],
  files: {[STORY]: 'story on the phone', [OWN_VOICE]: 'own voice on the phone'},
  recordings: [OWN_VOICE],
} as unknown as LoadedBook;

test.each([
  ['the story', BookMode.Listen, 'story on the phone'],
  ['its own voice in a book that it has dubbed', BookMode.UserRecord, 'own voice on the phone'],
])('a child hears %s', (_, mode, sound) => {
  expect(pageSounds(book, mode, 0).map(({path}) => path)).toEqual([sound]);
});

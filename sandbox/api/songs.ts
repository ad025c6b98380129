import {films} from '../school/films.ts';
import type {Service} from '../service.ts';

type Row = [name: string, file: string];

const ENGLISH: Record<'default' | 'PL1' | 'PL2', Row[]> = {
  default: [
    ['Ten little ducks', 'films/ten-ducks.mp4'],
    ['Up, up, balloons!', 'films/color-balloons.mp4'],
    ['Seven days, seven flowers', 'films/seven-flowers.mp4'],
    ['Good night, sun', 'films/sleep-tight.mp4'],
    ['Ride, ride, ride the train', 'films/train-song.mp4'],
    ['Hello song', 'videos/hello-song.webm'],
    ['Duck song', 'videos/duck-song.webm'],
    ['Good night song', 'videos/good-night-song.webm'],
    ['Hello, Pip!', 'films/preview-hello-pip.mp4'],
    ['Nori and the little star', 'films/nori-and-the-star.mp4'],
  ],
  PL1: [
    ['S, A, T: sat!', 'films/letters-s-a-t.mp4'],
    ['My cat and my dog', 'films/preview-cat-and-dog.mp4'],
    ['What is it?', 'films/preview-what-is-it.mp4'],
  ],
  // A film may stand in several lists.
  PL2: [
    ['Seven days, seven flowers', 'films/seven-flowers.mp4'],
    ['S, A, T: sat!', 'films/letters-s-a-t.mp4'],
  ],
};

/** The levels of thinking, by their courses; the last two have no songs yet. */
const MATH_COURSES = [274, 290, 291];

const song = ([name, file]: Row) => ({
  name,
  uri: `/${file}`,
  image: `/${file.replace(/\.\w+$/, '.jpg')}`,
  videoCount: {likeCount: 0},
});

/** Songs to watch, by subject and level. */
export default function songs(service: Service) {
  service.staticJson('/wxx/songs/index.json', () =>
    Object.entries(ENGLISH).map(([list, rows]) => ({[list]: rows.map(song)})),
  );
  service.staticJson('/wxx/songs/math/songs.json', () =>
    MATH_COURSES.map((id, index) => ({
      id,
      title: `Level ${index + 1}`,
      videos: films()
        .filter(({kind}) => kind === 'song' || kind === 'steps')
        .map(({title, uri, still}) => ({name: title.zh, uri, image: still, videoCount: {likeCount: 0}})),
    })),
  );
}

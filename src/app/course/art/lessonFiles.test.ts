import {stepFilms, wordFiles} from './lessonFiles';

const photo = (uri: string) => ({name: 'photo', uri}) as const;
const video = (uri: string) => ({name: 'video', uri}) as const;

test('each word has its first picture and its first film, with the word as the name', () => {
  const lesson = {
    vocabulary: [
      {name: 'sun', attachments: [video('/sun.mp4'), photo('/sun.png'), photo('/sunset.png')]},
      {name: 'wind'},
      {name: 'rain', attachments: [photo('/rain.png')]},
    ],
  };
  expect(wordFiles(lesson, 'photo')).toEqual([
    {uri: '/sun.png', name: 'sun'},
    {uri: '/rain.png', name: 'rain'},
  ]);
  expect(wordFiles(lesson, 'video')).toEqual([{uri: '/sun.mp4', name: 'sun'}]);
});

test('each step has its film, whatever other files lie beside it; steps without a film are left out', () => {
  const film = {uri: '/lines.mp4', name: 'Draw the lines'};
  const sound = {uri: '/lines.mp3', name: 'Listen'};
  expect(stepFilms({demoUris: [[sound, film], [sound], []]})).toEqual([film]);
  expect(stepFilms({})).toEqual([]);
});

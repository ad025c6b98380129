import * as transport from '../core/transport';
import {songModel} from './songModel';

const answer = (body: unknown) =>
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body});
const song = (name: string) => ({name, uri: '/same.mp4'});

test('songs of one film are told apart, and the lists of one subject leave those of the other alone', async () => {
  answer([{default: [song('a'), {name: 'without a film', uri: ''}, song('b')]}, {PL1: [song('a')]}, {PL2: null}]);
  await songModel.getVideoList();
  answer([
    {id: 274, title: 'Level 2', videos: [song('c')]},
    {id: 290, title: 'Level 3'},
  ]);
  await songModel.getMathVideoList();

  const {english, math} = songModel.state;
  const idsOf = (lists: object) =>
    Object.entries(lists).map(([list, songs]: [string, {id: number}[]]) => [list, songs.map(({id}) => id)]);
  expect(idsOf(english)).toEqual([['0', [1, 2]], ['1', [3]]]); // prettier-ignore
  expect(idsOf(math)).toEqual([['Level2', [1]], ['Level3', []]]); // prettier-ignore
  expect(math.Level2?.[0]?.courseId).toBe(274);
});

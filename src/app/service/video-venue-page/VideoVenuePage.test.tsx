import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Toast} from '@/app/components/kit/toast/Toast';
import {setCountryByKey} from '@/constants/countries';
import {VideoVenuePage} from './VideoVenuePage';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({push: mockPush})}));
/** The service's number of the subject. */
const mockMath = 3;
jest.mock('@/app/components/family/SubjectSelect', () => ({
  SubjectSelect: ({onChange}: {onChange: (appId: number) => void}) => (
    <button aria-label="math" onClick={() => onChange(mockMath)} />
  ),
}));

const songsOf = (name: string) =>
  ['1', '2', '3', '4', '5'].map(number => ({name: `${name} ${number}`, uri: '/song.mp4'}));
/** The service's course of the first math level. */
const LEVEL_1 = 201;

test.each([
  ['the first four songs of a math level', [], false],
  ['all songs of a math level that it learns', [{id: LEVEL_1, active: true}], true],
])('a child watches %s, and all English ones', async (_, courses, isOpen) => {
  setCountryByKey('CN');
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  mockPush.mockClear();
  serve({
    'GET /wxx/songs/index.json': [{default: songsOf('Ducks')}, {PL1: songsOf('Letters')}],
    'GET /wxx/songs/math/songs.json': [{id: LEVEL_1, title: 'Level 1', videos: songsOf('Snails')}],
    'GET /progress/courses': courses,
  });
  signIn();
  render(<VideoVenuePage />);
  fireEvent.click(await screen.findByText('Ducks 5'));
  fireEvent.click(screen.getAllByRole('tab')[1]!);
  fireEvent.click(await screen.findByText('Letters 1'));
  fireEvent.click(screen.getByRole('button', {name: 'math'}));
  fireEvent.click(await screen.findByText('Snails 4'));
  fireEvent.click(screen.getByText('Snails 5'));
  const opened = [
    {tab: 0, index: 4},
    {tab: 1, index: 0},
    {tab: 'Level1', index: 3},
    {tab: 'Level1', index: 4},
  ];
  expect(mockPush.mock.calls).toEqual(opened.slice(0, isOpen ? 4 : 3).map(song => ['VideoPage', song]));
  expect(toast).toHaveBeenCalledTimes(isOpen ? 0 : 1);
});

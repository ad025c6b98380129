import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Toast} from '@/app/components/kit/toast/Toast';
import * as navigation from '@/app/navigation/navigate';
import {setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {passportModel} from '@/models/passport/passportModel';
import {AnimationPage} from './AnimationPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The numbers of the service's files for what an entry opens. */
const [SONGS, PHONICS, VIDEOS] = [0, 1, 4];
const free = {
  name: '免费儿歌',
  isFree: true,
  listData: [
    {type: SONGS, name: '英语儿歌'},
    {type: PHONICS, name: '自然拼读'},
  ],
};
const courses = {
  name: '英语课程',
  listData: [
    {courseId: 7, type: VIDEOS, name: '英语启蒙'},
    {courseId: 8, type: VIDEOS, name: '新课程', forbidden: true},
    {courseId: 9, type: VIDEOS, name: '别的课程'},
  ],
};

test('everybody finds the free songs, and a child in China also the videos of its courses', async () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  let textbooks: object = offline;
  serve({
    'GET /animation/data.json': [free, courses],
    'GET /animation/dataOther.json': [],
    'GET /s/textbooks': () => textbooks,
    'GET /logout': {},
  });
  const open = async (name: string) => {
    navigate.mockClear();
    fireEvent.click(await screen.findByText(name));
    return navigate.mock.lastCall;
  };
  setCountryByKey('CN');
  const {unmount} = render(<AnimationPage />);
  expect(await open('自然拼读')).toEqual(['VideoListPage', expect.objectContaining({type: PHONICS})]);
  expect(screen.queryByText('英语课程')).toBeNull();
  unmount();

  textbooks = {results: [7, 8].map(courseId => ({courseId, status: 0}))};
  signIn();
  await act(async () => void render(<AnimationPage />));
  expect(await open('自然拼读')).toEqual(['VideoListPage', {type: PHONICS, title: '自然拼读'}]);
  const openCourse = (name: string) => {
    navigate.mockClear();
    fireEvent.click(screen.getByRole('button', {name}));
    return navigate.mock.lastCall;
  };
  expect(openCourse('英语启蒙')).toEqual(['AnimationLessonListPage', {courseId: 7, type: VIDEOS, title: '英语启蒙'}]);
  expect([openCourse('新课程'), toast.mock.lastCall]).toEqual([undefined, [chain.animation.comeSoon]]);
  expect(screen.queryByRole('button', {name: '别的课程'})).toBeNull();
  await passportModel.logout();
});

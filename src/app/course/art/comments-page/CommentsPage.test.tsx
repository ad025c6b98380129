import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import * as pictures from '@/utils/screen';
import {CommentsPage} from './CommentsPage';
import {RecordSheet} from './RecordSheet';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({push: mockPush})}));
let mockAsksBeforeLeaving = false;
jest.mock('@/app/navigation/useLeaveGuard', () => ({
  useLeaveGuard: (isOn: boolean) => {
    mockAsksBeforeLeaving = isOn;
  },
}));
const mockHear = jest.fn();
jest.mock('@/app/components/kit/voice-pill/useVoicePlayback', () => ({
  useVoicePlayback: (voice: string) => ({seconds: 5, secondsLeft: 5, press: () => void mockHear(voice)}),
}));

/** The service's statuses of a picture: its teacher has it, has commented on it, or asks for another one. */
const [WITH_TEACHER, COMMENTED, SENT_BACK] = [2, 4, 5];
test.each([
  ['waits for its teacher', WITH_TEACHER, '等待点评', [/^老师点评中/], true, 0],
  ['has its comment', COMMENTED, '查看点评', ['Lovely colours'], false, 1],
  ['was sent back', SENT_BACK, '查看点评', ['作品不符合要求，请重新提交', /1\.Sign it$/], true, 0],
])('the page of a picture that %s', async (_, status, title, texts, canReplace, readCount) => {
  signIn();
  jest.spyOn(pictures, 'getImageSize').mockResolvedValue({width: 200, height: 100});
  const place = {lessonId: 171001, courseId: 171, teacherId: 8};
  const review = {mainComment: 'Lovely colours', reason: 'Sign it', stars: {originality: 5, composition: 4}};
  const exchange = serve({
    'GET /paintings/room/*': {...place, ...review, status, painting: '/a.jpg'},
    'GET /teachers/*': {nickname: 'Anna'},
    'POST /room/*/read': {},
    'GET /s/tasks': [],
  });
  render(<CommentsPage refreshTaskList roomId={status} />, {wrapper: OverlayHost});
  await screen.findByText(texts[0]);
  screen.getByRole('heading', {name: title});
  const known = [/^老师点评中/, 'Lovely colours', '作品不符合要求，请重新提交', /1\.Sign it$/];
  expect(known.filter(text => screen.queryByText(text)).map(String)).toEqual(texts.map(String));
  const ratings = screen.queryAllByRole('img', {name: /\/5$/}).map(image => image.getAttribute('aria-label'));
  expect(ratings).toEqual(status === COMMENTED ? ['5/5', '4/5', '0/5'] : []);
  const reads = exchange.mock.calls.filter(([{url}]) => url.endsWith(`/room/${status}/read`));
  expect(reads).toHaveLength(readCount);

  const replace = screen.queryByText('重新提交作品');
  if (replace) fireEvent.click(replace);
  const form = ['SubmitPage', {...place, roomId: status, goBack: true}];
  expect(mockPush.mock.calls.splice(0)).toEqual(canReplace ? [form] : []);
});

test('a family enlarges a picture, and hears what its child and the teacher say about it', async () => {
  signIn();
  const voices = {paintingIntro: '/child.mp3', mainVoiceComment: '/whole.mp3', detailComment: [{voice: '/corner.mp3'}]};
  serve({'GET /paintings/room/*': {...voices, status: COMMENTED, painting: '/a.jpg'}, 'GET /s/user': {id: 7}});
  render(<CommentsPage roomId={7} />, {wrapper: OverlayHost});
  const buttons = await screen.findAllByRole('button', {name: /语音|播放/});
  buttons.forEach(button => fireEvent.click(button));
  expect(mockHear.mock.calls.flat().sort()).toEqual(['/child.mp3', '/corner.mp3', '/whole.mp3']);
  fireEvent.click(screen.getByRole('button', {name: '作品'}));
  await screen.findByRole('dialog');
});

test('what a child says later is stored with its picture, and not lost before that', async () => {
  signIn();
  const sheet = jest
    .spyOn(RecordSheet, 'show')
    .mockReturnValue({sibling: {destroy: jest.fn(), setHidden: jest.fn()}} as never);
  const stored = {lessonId: 171001, courseId: 171, status: WITH_TEACHER, painting: '/a.jpg', paintingName: 'Rainbow'};
  const exchange = serve({'GET /paintings/room/7': stored, 'POST /paintings/rooms/7': {}, 'GET /s/user': {id: 7}});
  render(<CommentsPage roomId={7} />, {wrapper: OverlayHost});
  fireEvent.click(await screen.findByRole('button', {name: /录音$/}));
  const {onUnsentChange, onAfterSubmit} = sheet.mock.lastCall![0];
  expect(mockAsksBeforeLeaving).toBe(false);
  act(() => onUnsentChange(true));
  expect(mockAsksBeforeLeaving).toBe(true);
  await act(() => onAfterSubmit('/voices/b.mp3', 5));
  const sent = exchange.mock.calls.find(([{url}]) => url.endsWith('/paintings/rooms/7'))![0].body;
  expect(sent).toMatchObject({painting: '/a.jpg', paintingIntro: '/voices/b.mp3', paintingIntroDuration: 5000});
});

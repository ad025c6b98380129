import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as picker from '@/app/components/answers/imagePicker';
import {ScoreCropEditor} from '@/app/components/answers/photo-editor/ScoreCropEditor';
import {ImageGallery} from '@/app/components/kit/image-gallery/ImageGallery';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {UploadScorePage} from './UploadScorePage';

const mockLeave = jest.fn();
jest.mock('@/app/navigation/useLeaveGuard', () => ({useLeaveGuard: () => mockLeave}));
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({isClosed: () => false})}));

/** The service's number for a score that the family has uploaded. */
const OWN = 1;

test('a family looks at the pages of a score and takes one out, and the others stay as they are', async () => {
  signIn();
  const exchange = serve({
    'GET /s/scores/92': {id: 92, title: 'Snow', scoreUris: ['/1.jpg', '/2.jpg', '/3.jpg']},
    'PUT /s/scores/92': {},
    'GET /s/scores': [],
  });
  render(<UploadScorePage scoreId={92} />, {wrapper: OverlayHost});
  const gallery = jest.spyOn(ImageGallery, 'show').mockReturnValue(undefined as never);
  fireEvent.click(await screen.findByRole('button', {name: '第3页'}));
  expect(gallery.mock.calls).toEqual([[['/1.jpg', '/2.jpg', '/3.jpg'], 2]]);
  fireEvent.click(screen.getByRole('button', {name: '删除第2页'}));
  fireEvent.click(screen.getByRole('button', {name: '保存'}));
  await waitFor(() => expect(mockLeave).toHaveBeenCalled());
  const saved = exchange.mock.calls.find(([{method}]) => method === 'PUT')?.[0].body;
  expect(saved).toEqual({title: 'Snow', uris: ['/1.jpg', '/3.jpg']});
});

test.each([
  ['adds it to the class', '确定', 1],
  ['keeps it for later', '取消', 0],
])('a family that has photographed a score for a class %s', async (_, answer, count) => {
  mockLeave.mockClear();
  signIn();
  jest
    .spyOn(picker, 'showImagePicker')
    .mockImplementation(((onEnd: (picked: object) => void) => onEnd({uri: 'a.jpg'})) as never);
  const crop = jest
    .spyOn(ScoreCropEditor, 'show')
    .mockReturnValue({sibling: {destroy: jest.fn(), setHidden: jest.fn()}} as never);
  const held: object[] = [];
  serve({
    'POST /s/scores': {id: 93},
    'GET /s/scores': [],
    'GET /s/graphql': () => ({data: {incomingAppointments: [{id: 7, books: held}]}}),
    'POST /appointments/7/books': ({body}) => {
      held.push(...(body as {books: object[]}).books);
      return {};
    },
  });
  render(<UploadScorePage appointmentId={7} />, {wrapper: OverlayHost});
  fireEvent.change(screen.getByRole('textbox'), {target: {value: 'Rain'}});
  fireEvent.click(screen.getByRole('button', {name: '添加乐谱'}));
  act(() => crop.mock.lastCall![0].onEditEnd('/1.jpg'));
  fireEvent.click(screen.getByRole('button', {name: '提交'}));
  fireEvent.click(await screen.findByText(answer));
  await waitFor(() => expect(mockLeave).toHaveBeenCalledTimes(1));
  expect(held).toEqual(Array(count).fill(expect.objectContaining({scoreId: 93, scoreType: OWN})));
});

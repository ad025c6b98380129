import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {StepVideoPage} from './StepVideoPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('the only film of a drawing fills the screen, and there is a way back', async () => {
  for (const name of ['play', 'pause', 'load'] as const)
    jest.spyOn(HTMLMediaElement.prototype, name).mockReturnValue(Promise.resolve() as never);
  serve({'GET /courses/lessons/*': {id: 171007, name: 'Rainbow', demoUris: [[{name: 'Lines', uri: '/lines.mp4'}]]}});
  render(<StepVideoPage lessonId={171007} />);
  await screen.findByText('Lines');
  const title = () => screen.queryByRole('heading', {name: 'Rainbow'});
  fireEvent.click(screen.getByRole('button', {name: '全屏'}));
  expect(title()).toBeNull();
  fireEvent.click(screen.getByRole('button', {name: '返回'}));
  expect(title()).not.toBeNull();
});

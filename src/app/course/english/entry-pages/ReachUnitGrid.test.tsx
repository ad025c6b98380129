import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Toast} from '@/app/components/kit/toast/Toast';
import {ReachUnitGrid} from './ReachUnitGrid';

// Pictures are shown as the names of their files.
jest.mock('@/platform/Picture', () => ({Picture: ({source}: {source: {testUri: string}}) => source.testUri}));

test('a family chooses a unit that has lessons, and sees which ones its child has finished', async () => {
  const unit = (name: string, ...lessons: number[]) => ({
    id: lessons[0],
    name,
    lessons: lessons.map(id => ({id, name: '', published: name !== 'Space'})),
  });
  serve({
    'GET /s/progress/courses/301': [1, 2, 3].map(lessonId => ({lessonId, status: 'done'})),
    'GET /courses/301': {id: 301, name: 'Reach', chapters: [unit('Home', 1, 2), unit('Sea', 3, 4), unit('Space', 5)]},
  });
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const choose = jest.fn();
  render(<ReachUnitGrid courseId={301} onChoose={choose} />);
  await screen.findByText('Home');
  const units = screen.getAllByRole('button');
  expect(units.map(({textContent}) => /done/i.test(textContent))).toEqual([true, false, false]);
  units.forEach(button => fireEvent.click(button));
  expect([choose.mock.calls, toast.mock.calls.length]).toEqual([[[0], [1]], 1]);
});

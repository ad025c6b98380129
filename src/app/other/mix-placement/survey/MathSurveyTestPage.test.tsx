import {act, fireEvent, render, screen} from '@testing-library/react';
import {APP_IDS} from '@/constants/subjects';
import {MathSurveyTestPage} from './MathSurveyTestPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({key: 'survey'}),
}));
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
afterEach(() => jest.useRealTimers());

test('each answer about a picture brings the next one into view, also if the focus stops the pager halfway', () => {
  jest.useFakeTimers();
  const answers = {nickname: 'Pip', birthday: '2020-01-01', gender: 1, answer1: 1};
  const {container} = render(<MathSurveyTestPage appId={APP_IDS.MATH} answers={answers} />);
  const pager = () => [...container.querySelectorAll('*')].find(view => view.scrollLeft > 0);
  const inView = () => (pager()?.scrollLeft ?? 0) / innerWidth;
  const seen = [0, 1, 2].map(answer => {
    const picture = inView();
    fireEvent.click(screen.getAllByRole('radio')[answer]!);
    act(() => jest.advanceTimersByTime(1000));
    return picture;
  });
  expect(seen).toEqual([0, 1, 2]);

  act(() => screen.getAllByRole('radio')[0]!.focus());
  pager()!.scrollLeft -= innerWidth / 2;
  act(() => jest.advanceTimersByTime(1000));
  expect(inView()).toBe(3);
});

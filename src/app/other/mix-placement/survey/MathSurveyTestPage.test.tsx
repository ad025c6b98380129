import {act, fireEvent, render, screen} from '@testing-library/react';
import {APP_IDS} from '@/constants/subjects';
import {MathSurveyTestPage} from './MathSurveyTestPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({key: 'survey'}),
}));
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
afterEach(() => jest.useRealTimers());

test('each answer about a picture brings the next one into view', () => {
  jest.useFakeTimers();
  const answers = {nickname: 'Pip', birthday: '2020-01-01', gender: 1, answer1: 1};
  const {container} = render(<MathSurveyTestPage appId={APP_IDS.MATH} answers={answers} />);
  const inView = () => Math.max(...[...container.querySelectorAll('*')].map(view => view.scrollLeft)) / innerWidth;
  const seen = [0, 1, 2].map(answer => {
    const picture = inView();
    fireEvent.click(screen.getAllByRole('radio')[answer]!);
    act(() => jest.advanceTimersByTime(1000));
    return picture;
  });
  expect(seen).toEqual([0, 1, 2]);
});

import {act, fireEvent, render, screen} from '@testing-library/react';
import {correctSound, incorrectSound} from '@/app/components/sounds/school-test-sounds/sounds';
import {OptionStatus} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {soundPlayer} from '@/utils/audioPlayer';
import type {QuestionPageProps} from '../types';
import {SingleSelectionOncePage} from './SingleSelectionOncePage';

jest.mock('@/app/components/sounds/school-test-sounds/sounds', () => ({
  correctSound: jest.fn(),
  incorrectSound: jest.fn(),
}));
jest.mock('@/app/components/tests/questions/options/PictureStatusIcon', () => ({
  PictureStatusIcon: ({status}: {status: number}) => status,
}));

beforeEach(() => jest.useFakeTimers());

const {Correct, Incorrect, Other} = OptionStatus;
const WORD = 'https://files.example.com/sun.mp3';

test('a child hears the word at once, and again when it presses the button', async () => {
  const play = jest.spyOn(soundPlayer, 'play').mockReturnValue();
  const props = {question: {id: 70, soundUri: WORD}, filesList: {}, isCurrentQuestion: true};
  render(<SingleSelectionOncePage {...(props as unknown as QuestionPageProps)} />);
  await act(async () => play.mock.lastCall![2]?.(true));
  fireEvent.click(screen.getByRole('button', {name: chain.message.soundType}));
  expect(play.mock.calls.map(([path]) => path)).toEqual([WORD, WORD]);
});

test.each([
  ['sun', true, [Correct, Other, Other]],
  ['moon', false, [Correct, Incorrect, Other]],
])(
  'a child that chooses the %s sees and hears whether it is right, and can’t choose again',
  async (name, correct, marks) => {
    const options = ['sun', 'moon', 'star'].map((word, id) => ({id, word, correct: word === 'sun'}));
    const goNextQuestion = jest.fn();
    const props = {question: {id: 70, options}, filesList: {}, isCurrentQuestion: true, goNextQuestion};
    render(<SingleSelectionOncePage {...(props as unknown as QuestionPageProps)} />);
    const pictures = options.map(({word}) => screen.getByRole('button', {name: word}));
    const chosen = screen.getByRole('button', {name});
    fireEvent.click(chosen);
    expect(pictures.map(({textContent}) => textContent)).toEqual(
      options.map(({word}, index) => `${word}${marks[index]}`),
    );
    expect(correct ? correctSound : incorrectSound).toHaveBeenCalledTimes(1);
    pictures.forEach(picture => fireEvent.click(picture));
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(goNextQuestion.mock.calls).toEqual([[{testId: 70, correct, id: pictures.indexOf(chosen)}]]);
  },
);

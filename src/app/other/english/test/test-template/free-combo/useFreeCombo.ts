import {useEffect, useRef, useState} from 'react';
import {Alert} from '@/app/components/kit/alert/Alert';
import {useChange} from '@/app/components/kit/hooks/useChange';
import {useIsInFront, useScreenBlur} from '@/app/components/kit/hooks/useScreenFocus';
import {useTimer} from '@/app/components/kit/hooks/useTimer';
import {useIsScreenCovered} from '@/app/components/kit/overlay/overlays';
import {useOwnOverlay} from '@/app/components/kit/overlay/useOwnOverlay';
import {correctSound, incorrectSound} from '@/app/components/sounds/test-sounds/sounds';
import {EVENT_TEST_HIDE_AUTO_GUIDE, EVENT_TEST_STOP_AUTO_NEXT} from '@/constants/events';
import {
  PageDirection,
  TEST_AUTO_NEXT_TEST_EXAM_DELAY,
  TEST_AUTO_NEXT_TEST_NORMAL_DELAY,
  TEST_AUTO_NEXT_TEST_RECOGNITION_DELAY,
  TEST_SAVE_TEST_DELAY,
} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {comboProgressModel} from '@/models/test/comboProgressModel';
import {isAnswerCorrect} from '@/models/test/comboRecords';
import type {TestAnswer, TestAnswers, TestQuestion} from '@/models/test/testRecords';
import {emitEvent, useEvent} from '@/utils/events';
import {SCRAMBLES, SPOKEN} from '@/app/components/tests/questions/questionKinds';
import {answeredShare, savedAnswers} from '../../comboRules';
import type {ComboTemplateProps} from '../comboTemplate';

/** The answers of a free combo, which question is shown, and what goes by itself. */
export function useFreeCombo({
  comboTest,
  testRecords,
  isReviewTest,
  isExamTest,
  keptWork,
  onWorkChange,
  saveFinishedInfo,
  isComplete,
  nextComboInfo,
  onChangeCombo,
  onClosePage,
  autoNext,
  clearAutoNextFlag,
}: ComboTemplateProps) {
  const {id: comboId} = comboTest;
  const questions = comboTest.tests as readonly TestQuestion[];
  const last = questions.length - 1;
  const [answers, setAnswers] = useState<TestAnswers>(() =>
    isReviewTest ? savedAnswers(testRecords, comboId) : (keptWork?.answers ?? {}),
  );
  /** Outside exams a scramble counts once the child has pressed "Confirm". */
  const [unconfirmed, setUnconfirmed] = useState<TestAnswers>(keptWork?.unconfirmed ?? {});
  const [page, setPage] = useState(() => {
    const firstOpen = isReviewTest ? 0 : questions.findIndex(({id}) => !answers[id]);
    return {index: firstOpen < 0 ? last : firstOpen, pageDirection: PageDirection.Next};
  });
  const [isRecognizing, setRecognizing] = useState(false);
  const showOwn = useOwnOverlay();

  const question = questions[page.index]!;
  const isLast = page.index === last;
  const share = answeredShare(questions, answers);

  const nextTurn = useTimer();
  const handingIn = useTimer();
  const stopAll = () => {
    nextTurn.stop();
    handingIn.stop();
  };
  useChange(clearAutoNextFlag, comboId, stopAll);
  useEvent(EVENT_TEST_STOP_AUTO_NEXT, nextTurn.stop);
  // Whoever comes back from a dialog or another page sees first how the answer was.
  const isCovered = useIsScreenCovered();
  const isInFront = useIsInFront();
  useChange(isCovered, comboId, nextTurn.stop);
  useScreenBlur(nextTurn.stop);

  const turn = (pageDirection: PageDirection) => {
    nextTurn.stop();
    const step = pageDirection === PageDirection.Next ? 1 : -1;
    setPage(({index}) => ({index: Math.min(last, Math.max(0, index + step)), pageDirection}));
  };
  const goPreviousTest = () => turn(PageDirection.Previous);
  const goNextTest = () => {
    turn(PageDirection.Next);
    emitEvent(EVENT_TEST_HIDE_AUTO_GUIDE);
  };
  const moveOn = (ms: number) => {
    if (!isLast && autoNext && !isCovered && isInFront()) nextTurn.start(goNextTest, ms);
  };

  const change = (work: {answers: TestAnswers; unconfirmed: TestAnswers}) => {
    setAnswers(work.answers);
    setUnconfirmed(work.unconfirmed);
    comboProgressModel.setAnswerProgress({comboId, progress: answeredShare(questions, work.answers)});
    onWorkChange(work);
  };

  /** Marks the answer to the shown question, and hands the combo in after the last one. */
  const commit = (answer: TestAnswer | undefined, saveAfterMs: number) => {
    const now = {...answers, [question.id]: answer};
    change({answers: now, unconfirmed: {...unconfirmed, [question.id]: undefined}});
    if (isAnswerCorrect(answer)) correctSound();
    else incorrectSound();
    moveOn(TEST_AUTO_NEXT_TEST_NORMAL_DELAY);
    handingIn.stop();
    if (autoNext && answeredShare(questions, now) >= 1) handingIn.start(() => saveFinishedInfo(now), saveAfterMs);
  };

  const moveAfter = (answer: TestAnswer | undefined, isSpoken: boolean) => {
    if (!answer) nextTurn.stop();
    else if (!isSpoken) moveOn(TEST_AUTO_NEXT_TEST_EXAM_DELAY);
    else if (!isExamTest && isAnswerCorrect(answer)) moveOn(TEST_AUTO_NEXT_TEST_RECOGNITION_DELAY);
  };
  const select = (id: number, answer?: TestAnswer) => {
    const {type} = questions.find(one => one.id === id)!;
    const isSpoken = SPOKEN.includes(type);
    if (!isExamTest && SCRAMBLES.includes(type)) change({answers, unconfirmed: {...unconfirmed, [id]: answer}});
    else if (!isExamTest && !isSpoken) commit(answer, TEST_SAVE_TEST_DELAY);
    else {
      change({answers: {...answers, [id]: answer}, unconfirmed});
      // A score may come when its question has been left.
      if (id === question.id) moveAfter(answer, isSpoken);
    }
  };
  // A late score must see the current answers.
  const latestSelect = useRef(select);
  latestSelect.current = select;
  const [onSelectEvent] = useState(() => (id: number, answer?: TestAnswer) => latestSelect.current(id, answer));
  useEffect(() => {
    comboProgressModel.setAnswerProgress({comboId, progress: isReviewTest ? 1 : share});
    // eslint-disable-next-line react-hooks/exhaustive-deps -- from then on each answer tells
  }, []);
  useEffect(
    () => () => {
      latestSelect.current = () => undefined;
    },
    [],
  );

  const setIsRecognizing = (isOn: boolean) => {
    setRecognizing(isOn);
    if (isOn) stopAll();
  };

  const confirmation = () =>
    Alert.show({
      content: chain.test.confirmSaveResult,
      buttons: [{text: chain.common.confirm, onPress: () => saveFinishedInfo(answers)}, {text: chain.common.cancel}],
    });
  const isDone = isReviewTest || isComplete;
  const pressMain = () => {
    const offered = isReviewTest ? undefined : nextComboInfo?.comboId;
    if (isDone && !isLast) return goNextTest();
    if (isDone) return offered === undefined || offered === comboId ? onClosePage() : onChangeCombo(offered);
    handingIn.stop();
    if (isLast && share >= 1) return isExamTest ? showOwn(confirmation) : saveFinishedInfo(answers);
    if (isExamTest || answers[question.id]) return goNextTest();
    return commit(unconfirmed[question.id], 0);
  };

  const isWaiting = !answers[question.id] && unconfirmed[question.id] !== undefined;
  return {
    questions,
    question,
    ...page,
    isLast,
    /** Tiles that wait for "Confirm" come back as in an exam: unmarked, and free to change. */
    answerInfo: isWaiting ? unconfirmed[question.id] : answers[question.id],
    isWaiting,
    /** A dialog or the like lies over the question. */
    isCovered,
    isRecognizing,
    setIsRecognizing,
    onSelectEvent,
    goPreviousTest,
    goNextTest,
    pressMain,
  };
}

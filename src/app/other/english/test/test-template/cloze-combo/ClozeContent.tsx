import FileText from 'lucide-react-native/icons/file-text';
import {useDeferredValue, useEffect, useEffectEvent, useRef, useState, type ReactNode} from 'react';
import {ScrollView, useWindowDimensions, View} from 'react-native';
import {LoadingLayer} from '@/app/components/loading/LoadingLayer';
import {useOwnOverlay} from '@/app/components/overlay/useOwnOverlay';
import {InstructionTitle} from '@/app/components/questions/frame/InstructionTitle';
import {QuestionSlideFrame} from '@/app/components/questions/frame/QuestionSlideFrame';
import {useFooterHeight} from '@/app/components/questions/theme';
import {shuffleOption} from '@/app/components/questions/utilities';
import {createStyle, toSceneScale} from '@/app/components/style/createStyle';
import {useText} from '@/localization/catalogue';
import type {ComboTest, OptionAnswer, TestAnswers, TestOption, TestQuestion} from '@/models/test/records';
import {ArticleModal} from '../../components/article-modal/ArticleModal';
import {EdgePill} from '../../components/edge-pill/EdgePill';
import {gapQuestions, splitArticle} from './clozeArticle';
import {ClozeBlank} from './ClozeBlank';
import {ClozeOptionList} from './ClozeOptionList';
import {ClozeWord} from './ClozeWord';
import {OPTION_PREFIX} from './OptionWordButton';

type Props = {
  testInfo: ComboTest;
  /** By question id. */
  answers: TestAnswers;
  instruction: string;
  instructionEn: string;
  isReviewTest: boolean;
  isComplete: boolean;
  /** Gets the answers to all gaps. */
  onSelectOption: (answers: TestAnswers) => void;
};

/** Time to see what was chosen before the next gap asks. */
const NEXT_GAP_MS = 1000;
const LINE_HEIGHT = toSceneScale(22);
const EDGE = toSceneScale(12);

/** The article, and the words for the gap that is selected. */
export function ClozeContent({
  testInfo,
  answers,
  instruction,
  instructionEn,
  isReviewTest,
  isComplete,
  onSelectOption,
}: Props) {
  const text = useText();
  const showOwn = useOwnOverlay();
  const {width, height} = useWindowDimensions();
  const isLow = width > height;
  const footerHeight = useFooterHeight();
  const isJudged = isReviewTest || isComplete;
  // The frame of the page shows at once, a long article a moment later.
  const isReady = useDeferredValue(true, false);

  const words = splitArticle(testInfo.statement);
  const questions = gapQuestions(testInfo);
  const answerTo = ({id}: TestQuestion) => answers[id] as Partial<OptionAnswer> | undefined;
  const [orders] = useState(() =>
    questions.map(question => {
      if (!question) return [];
      const seen = answerTo(question)?.shuffleArray;
      return seen?.length ? seen : shuffleOption([...question.options!]);
    }),
  );
  /** The words for a gap as the child sees them, and which of them it has chosen. */
  const choiceOf = (gap: number) => {
    const question = questions[gap];
    const missing = (id: number): TestOption => ({id, name: '', correct: false});
    const options = orders[gap]!.map(id => question?.options?.find(one => one.id === id) ?? missing(id));
    const chosenId = question && answerTo(question)?.id;
    const index = options.findIndex(({id}) => id === chosenId);
    return {options, index, chosen: question?.options?.find(({id}) => id === chosenId)};
  };

  const firstOpen = (given: TestAnswers) => questions.findIndex(question => question && !given[question.id]);
  const [selected, setSelected] = useState(() => {
    const open = isReviewTest ? -1 : firstOpen(answers);
    return open < 0 ? questions.findIndex(question => question) : open;
  });
  const advance = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(advance.current), []);
  const selectGap = (gap: number) => {
    clearTimeout(advance.current);
    setSelected(gap);
  };

  const choose = ({id, correct = false}: TestOption) => {
    const {id: questionId} = questions[selected]!;
    const {[questionId]: before, ...others} = answers;
    const isTakenBack = (before as OptionAnswer | undefined)?.id === id;
    const now = isTakenBack ? others : {...others, [questionId]: {id, correct, shuffleArray: orders[selected]!}};
    onSelectOption(now);
    clearTimeout(advance.current);
    const open = firstOpen(now);
    if (open >= 0) advance.current = setTimeout(setSelected, NEXT_GAP_MS, open);
  };

  const scroller = useRef<ScrollView>(null);
  const place = useRef({tops: [] as number[], offset: 0, contentHeight: 0});
  const [roomHeight, setRoomHeight] = useState(0);
  const showSelected = useEffectEvent(() => {
    const {tops, offset, contentHeight} = place.current;
    const top = tops[selected] ?? 0;
    const bottom = top + LINE_HEIGHT;
    if (!roomHeight || (top >= offset && bottom <= offset + roomHeight)) return;
    scroller.current?.scrollTo({y: bottom > roomHeight ? Math.min(top - EDGE, contentHeight - roomHeight) : 0});
  });
  useEffect(() => showSelected(), [selected, roomHeight]);

  const drawArticle = (drawGap: (gap: number, before: string, after: string) => ReactNode) =>
    words.map((word, index) =>
      word.gap ? drawGap(word.gap.number, word.text, word.gap.after) : <ClozeWord key={index} text={word.text} />,
    );
  const showArticle = () =>
    ArticleModal.show(
      drawArticle((gap, before, after) => {
        const right = questions[gap]?.options?.find(({correct}) => correct);
        return <ClozeBlank key={`gap ${gap}`} before={before} after={after} label={right?.name ?? ''} />;
      }),
    );

  const {options, chosen} = choiceOf(selected);
  return (
    <QuestionSlideFrame>
      <InstructionTitle kind="cloze" instruction={instruction} instructionEn={instructionEn} />
      {isJudged && <EdgePill icon={FileText} title={text.test.originalArticle} onPress={() => showOwn(showArticle)} />}
      <View style={[styles.body, isLow && styles.sideBySide]}>
        <ScrollView
          ref={scroller}
          role="radiogroup"
          aria-label={text.test.originalArticle}
          scrollEventThrottle={100}
          style={[styles.article, isLow && {marginBottom: footerHeight}]}
          contentContainerStyle={styles.words}
          onLayout={({nativeEvent}) => setRoomHeight(nativeEvent.layout.height)}
          onContentSizeChange={(_, contentHeight) => (place.current.contentHeight = contentHeight)}
          onScroll={({nativeEvent}) => (place.current.offset = nativeEvent.contentOffset.y)}>
          {isReady ? (
            drawArticle((gap, before, after) => {
              const {chosen: filled, index} = choiceOf(gap);
              return (
                <ClozeBlank
                  key={`gap ${gap}`}
                  before={before}
                  after={after}
                  label={filled ? (OPTION_PREFIX[index] ?? '') : ''}
                  name={`${gap + 1}. ${filled?.name ?? ''}`}
                  isSelected={gap === selected}
                  isCorrect={isJudged && filled ? filled.correct === true : undefined}
                  onPress={questions[gap] && (() => selectGap(gap))}
                  onLayout={({nativeEvent}) => (place.current.tops[gap] = nativeEvent.layout.y)}
                />
              );
            })
          ) : (
            <LoadingLayer animating inside type="system" />
          )}
        </ScrollView>
        <ClozeOptionList
          key={selected}
          options={options}
          chosenId={chosen?.id}
          disabled={isJudged}
          style={isLow ? styles.half : styles.options}
          onPress={choose}
        />
      </View>
    </QuestionSlideFrame>
  );
}

const styles = createStyle({
  body: {flex: 1},
  sideBySide: {flexDirection: 'row'},
  article: {flex: 1, minHeight: 82},
  words: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, paddingVertical: 12, paddingRight: 20, paddingLeft: 14},
  options: {flexGrow: 0, flexShrink: 1},
  half: {flex: 1, marginTop: 12},
});

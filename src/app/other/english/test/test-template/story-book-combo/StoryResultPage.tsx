import Image from 'lucide-react-native/icons/image';
import {useEffect, useRef} from 'react';
import {ScrollView, View} from 'react-native';
import {useOwnOverlay} from '@/app/components/kit/overlay/useOwnOverlay';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {InstructionTitle} from '@/app/components/tests/questions/frame/InstructionTitle';
import {QuestionSlideFrame} from '@/app/components/tests/questions/frame/QuestionSlideFrame';
import {StoryBookOptionsType, TestComboType} from '@/constants/tests';
import {useText} from '@/localization/catalogue';
import type {FilesList} from '@/models/file/fileLists';
import {comboProgressModel} from '@/models/test/comboProgressModel';
import type {TestAnswers} from '@/models/test/testRecords';
import {EdgePill} from '../../components/edge-pill/EdgePill';
import {TestFooter} from '@/app/components/tests/TestFooter';
import type {ComboTemplateProps} from '../comboTemplate';
import {nextComboTitle} from '../nextComboTitle';
import {AudioListButton} from './AudioListButton';
import {AudioSection} from './AudioSection';
import {PicturePlayer} from './PicturePlayer';
import {StoryOptions} from './StoryOptions';
import {partsOf, questionsOf, sectionsOf} from './storyRules';
import {TextSection} from './TextSection';

type Props = Pick<
  ComboTemplateProps,
  'comboTest' | 'isReviewTest' | 'isExamTest' | 'nextComboInfo' | 'onChangeCombo' | 'onClosePage'
> & {
  fileList: FilesList;
  instruction: string;
  instructionEn: string;
  answers: TestAnswers;
};

/** Nothing can be chosen here. */
const nothing = () => undefined;

/** All questions of a combo with what the child answered, and the way on. */
export function StoryResultPage({
  comboTest,
  fileList,
  instruction,
  instructionEn,
  answers,
  isReviewTest,
  isExamTest,
  nextComboInfo,
  onChangeCombo,
  onClosePage,
}: Props) {
  const text = useText();
  const showOwn = useOwnOverlay();
  useEffect(() => {
    if (isReviewTest) comboProgressModel.setAnswerProgress({comboId: comboTest.id, progress: 1});
  }, [isReviewTest, comboTest.id]);

  const parts = partsOf(comboTest);
  const listed = parts.length ? parts.filter(({type}) => type !== TestComboType.ClozeCombo) : [comboTest];
  const {pictures, text: story, cardSounds, sound} = sectionsOf(comboTest, fileList);

  const next = !isReviewTest && nextComboInfo?.comboId !== comboTest.id ? nextComboInfo : undefined;
  const hasClosed = useRef(false);
  const close = () => {
    if (hasClosed.current) return;
    hasClosed.current = true;
    onClosePage();
  };

  return (
    <QuestionSlideFrame>
      <InstructionTitle kind="option" instruction={instruction} instructionEn={instructionEn} />
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {listed.map(combo => {
          const passage = parts.length ? combo.statement : story;
          return (
            <View key={combo.id}>
              {isReviewTest && pictures.length > 0 && (
                <EdgePill
                  icon={Image}
                  title={text.test.showPicture}
                  onPress={() => showOwn(() => PicturePlayer.show(pictures))}
                />
              )}
              {cardSounds && <AudioListButton soundList={cardSounds} />}
              {isReviewTest && passage ? <TextSection sentence={passage} style={styles.section} /> : null}
              {isReviewTest && sound && <AudioSection soundUri={sound} style={styles.section} />}
              <View style={styles.questions}>
                {questionsOf(combo).map(question => (
                  <StoryOptions
                    key={question.id}
                    isComplete
                    test={question}
                    fileList={fileList}
                    optionsType={StoryBookOptionsType.Result}
                    answerInfo={answers[question.id]}
                    isReviewTest={isReviewTest}
                    isExamTest={isExamTest}
                    onSelectEvent={nothing}
                  />
                ))}
              </View>
            </View>
          );
        })}
      </ScrollView>
      <TestFooter
        buttonTitle={nextComboTitle(comboTest, next)}
        style={styles.footer}
        onButtonPress={next ? () => onChangeCombo(next.comboId) : close}
      />
    </QuestionSlideFrame>
  );
}

const styles = createStyle({
  scroll: {flex: 1, marginTop: 16},
  content: {paddingBottom: 32},
  section: {marginTop: 0},
  questions: {paddingHorizontal: 12},
  footer: {position: 'relative'},
});

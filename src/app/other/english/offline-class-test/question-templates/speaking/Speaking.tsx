import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {getLocalFilePath} from '@/app/components/questions/questionFiles';
import {RecognizingIndicator} from '@/app/components/questions/speaking/RecognizingIndicator';
import {StarRow} from '@/app/components/school-test-result/StarRow';
import {playEncourageSound} from '@/app/components/school-test-sounds/sounds';
import {usePraise} from '@/app/components/school-test-sounds/usePraise';
import {RecordButton} from '@/app/components/speech/RecordButton';
import {useSpeechAttempts} from '@/app/components/speech/useSpeechAttempts';
import {RECOGNITION_CORRECT_SCORE, RECOGNITION_FIVE_STAR_SCORE} from '@/constants/tests';
import {useHaltingTimer} from '../frame/useHaltingTimer';
import {SoundButton} from '../sound-button/SoundButton';
import type {QuestionPageProps, QuestionResult} from '../types';

const SOUND_AFTER_MS = 500;
const PRAISE_AFTER_MS = 500;
const GO_ON_AFTER_MS = 2900;
/** So many attempts without a score are enough: the microphone may be refused for good. */
const UNSCORED = 2;
/** Long enough to read why there is no score. */
const GIVE_UP_AFTER_MS = 1500;

function starsOf(score: number) {
  if (score >= RECOGNITION_FIVE_STAR_SCORE) return 3;
  return score >= RECOGNITION_CORRECT_SCORE ? 2 : 1;
}

type Props = QuestionPageProps & {onSaid: () => void};

/** Says the sentence, listens to the child and shows its stars. */
export function Speaking({question, filesList, isPause, goNextQuestion, onSaid}: Props) {
  const {id: testId, statement = '', soundUri} = question;
  const timer = useHaltingTimer(isPause);
  const praise = usePraise();
  const [result, setResult] = useState<QuestionResult & {starCount: number}>();
  const unscored = useRef(0);
  const attempts = useSpeechAttempts({
    sentence: statement,
    recordName: String(testId),
    isSilent: true,
    onRecognitionEnd: answer => {
      if (!answer) return;
      const {score, correct} = answer;
      setResult({testId, starCount: starsOf(score), score, correct});
    },
    onUnscored: () => {
      unscored.current += 1;
      if (unscored.current < UNSCORED) return;
      timer.start(() => goNextQuestion({testId, starCount: 0, score: 0, correct: false}), GIVE_UP_AFTER_MS);
    },
  });
  const finish = useEffectEvent((scored: QuestionResult & {starCount: number}) =>
    timer.start(() => {
      praise(() => playEncourageSound(scored.starCount));
      timer.start(() => goNextQuestion(scored), GO_ON_AFTER_MS);
    }, PRAISE_AFTER_MS),
  );
  useEffect(() => {
    if (result) finish(result);
  }, [result]);
  // Nobody is listened to while the page waits.
  const drop = useEffectEvent(attempts.drop);
  useEffect(() => {
    if (isPause) drop();
  }, [isPause]);

  const [isSaying, setSaying] = useState(false);
  const begin = useEffectEvent(() => {
    onSaid();
    if (soundUri) timer.start(() => setSaying(true), SOUND_AFTER_MS);
  });
  useEffect(() => begin(), []);

  const {isStarting, isRecording, isScoring, hasFailed} = attempts;
  const isBusy = isStarting || isRecording || isScoring || result !== undefined;
  return (
    <View style={styles.column}>
      <Text style={styles.sentence}>{statement}</Text>
      <View style={styles.stars}>{result && <StarRow starCount={result.starCount} size="small" />}</View>
      <View style={styles.row}>
        <SoundButton
          tone="yellow"
          size={42}
          soundUri={getLocalFilePath(filesList, soundUri)}
          replay={isSaying && !isBusy && !isPause}
          disabled={isBusy || !soundUri}
          onPlayStartEvent={onSaid}
          onPlayEndEvent={(isHeard, isLoadFailed) => {
            if (isHeard || isLoadFailed) setSaying(false);
          }}
        />
        <RecordButton
          size={70}
          ringSize={86}
          scale={hSceneScale}
          isRecording={isRecording}
          isBusy={isBusy && !isRecording}
          onPress={() => {
            setSaying(false);
            if (isRecording) attempts.stop();
            else void attempts.record();
          }}
        />
        <View style={styles.balance} />
      </View>
      <RecognizingIndicator visible={isScoring} hasFailed={hasFailed} />
    </View>
  );
}

const styles = createStyle(
  {
    column: {flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 20},
    sentence: {
      ...GothamFont.bold,
      marginBottom: 25,
      fontSize: 26,
      lineHeight: 31,
      textAlign: 'center',
      color: '#444444',
    },
    stars: {height: 42},
    row: {flexDirection: 'row', alignItems: 'center', gap: 26},
    balance: {width: 42},
  },
  hSceneScale,
);

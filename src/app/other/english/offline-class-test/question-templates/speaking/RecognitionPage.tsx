import {useRef} from 'react';
import {View} from 'react-native';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import type {AnimationControls} from '@/platform/animationPlayer.types';
import {QuestionBackground} from '../frame/QuestionBackground';
import {QuestionPicture} from '../frame/QuestionPicture';
import type {QuestionPageProps} from '../types';
import {Speaking} from './Speaking';

/** Shows a sentence that the child says aloud. */
export function RecognitionPage(props: QuestionPageProps) {
  const {question, filesList, isCurrentQuestion} = props;
  const animation = useRef<AnimationControls>(null);
  return (
    <QuestionBackground source={question.bgLogoUri} backgroundColor={question.bgColor} filesList={filesList}>
      <QuestionPicture ref={animation} question={question} filesList={filesList} />
      <View style={styles.half}>
        {isCurrentQuestion && <Speaking {...props} onSaid={() => animation.current?.play()} />}
      </View>
    </QuestionBackground>
  );
}

const styles = createStyle({half: {width: 334, height: 375}}, hSceneScale);

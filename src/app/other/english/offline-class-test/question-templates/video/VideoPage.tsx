import {useState} from 'react';
import {View} from 'react-native';
import {VideoController} from '@/app/components/kit/video-controller/VideoController';
import {SIDEWAYS} from '@/app/components/kit/video-player/VideoPlayer';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {getWholeUrl} from '@/utils/urls';
import type {QuestionPageProps} from '../types';

/** Plays a video, which counts as watched from its half on. */
export function VideoPage({question, isCurrentQuestion, isPause, onSaveTest}: QuestionPageProps) {
  const [half, setHalf] = useState(Infinity);
  return (
    <View style={styles.page}>
      {isCurrentQuestion && (
        <VideoController
          {...SIDEWAYS}
          uri={getWholeUrl(question.videoUri)}
          forcePause={isPause}
          businessTriggerTime={half}
          businessTriggerEvent={() => onSaveTest(true)}
          onLoadSuccess={({duration}) => setHalf(duration / 2 || Infinity)}
          onEnded={() => onSaveTest()}
        />
      )}
    </View>
  );
}

const styles = createStyle({page: {flex: 1, backgroundColor: 'black'}});

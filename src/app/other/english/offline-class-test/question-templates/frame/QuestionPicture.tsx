import type {Ref} from 'react';
import {LottieView} from '@/app/components/kit/lottie-view/LottieView';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import type {FilesList} from '@/models/file/fileLists';
import type {TestQuestion} from '@/models/test/testRecords';
import type {AnimationControls} from '@/platform/animationPlayer.types';
import {pictureSources} from '../pictureSources';

const CUT = {fit: 'cover'} as const;

type Props = {question: TestQuestion; filesList: FilesList; ref?: Ref<AnimationControls>};

/** What a word or a sentence is about, on the left half of the page. */
export const QuestionPicture = ({question, filesList, ref}: Props) => (
  <LottieView
    {...pictureSources(filesList, question)}
    lottieViewRef={ref}
    imageProps={CUT}
    sourceAlign={question.sourceAlign}
    style={styles.picture}
  />
);

const styles = createStyle(
  {
    picture: {
      width: 300,
      height: 300,
      marginHorizontal: 17,
      borderRadius: 10,
      backgroundColor: '#F4FCFF',
      overflow: 'hidden',
    },
  },
  hSceneScale,
);

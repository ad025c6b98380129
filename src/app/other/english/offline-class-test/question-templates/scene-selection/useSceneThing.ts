import {useCallback, useState} from 'react';
import {cacheLottieModel} from '@/models/test/cacheLottieModel';
import {useSceneAnimation} from '../frame/useSceneAnimation';
import {getRealSize} from '../positions';

type Size = {width: number; height: number};

/**
 * An animation in a scene, which is as large as its file says:
 *
 * const {props, play, size} = useSceneThing(option.lottieUri);
 * <LottieView {...props} style={size} />
 */
export function useSceneThing(uri: string | undefined) {
  // The title card has already read all animations, except damaged ones.
  const [lottieSource] = useState(() => (uri ? cacheLottieModel.state.cacheLottieFiles[uri] : undefined));
  const {props, play} = useSceneAnimation();
  /** The size in the file. */
  const [drawn, setDrawn] = useState<Size>({width: 0, height: 0});
  const {onLottieLayout: noteAnimation} = props;
  const onLottieLayout = useCallback(
    (width: number, height: number) => {
      noteAnimation();
      setDrawn({width, height});
    },
    [noteAnimation],
  );
  return {
    props: {...props, lottieSource, onLottieLayout},
    play,
    drawn,
    /** The size on the page. */
    size: {width: getRealSize(drawn.width), height: getRealSize(drawn.height)},
    /** For a thing that has only a picture. */
    setDrawn,
  };
}

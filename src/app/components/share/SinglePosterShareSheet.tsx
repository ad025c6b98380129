import {useRef, useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle, toSceneScale} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';
import {CapturedPoster} from './CapturedPoster';
import {POSTER_HEIGHT, POSTER_WIDTH} from './PosterCard';
import {ShareSheet, type ShareCallbacks} from './ShareSheet';

const SPACE_BELOW = toSceneScale(30);

export function SinglePosterShareSheet({children, ...callbacks}: ShareCallbacks & {children: ReactNode}) {
  const captured = useRef<View>(null);
  const [isDrawn, setDrawn] = useState(false);
  // A campaign's poster may be higher.
  const [height, setHeight] = useState(toSceneScale(POSTER_HEIGHT));
  return (
    <ShareSheet
      {...callbacks}
      card={undefined}
      captured={captured}
      isDrawn={isDrawn}
      posterHeight={height + SPACE_BELOW}
      poster={fit => (
        <View
          style={[styles.card, {marginBottom: SPACE_BELOW * fit, transform: [{scale: fit}]}]}
          onLayout={({nativeEvent: {layout}}) => setHeight(layout.height)}>
          <CapturedPoster ref={captured} onDrawnChange={setDrawn} style={styles.poster}>
            {children}
          </CapturedPoster>
        </View>
      )}
    />
  );
}

const styles = createStyle({
  card: {
    alignSelf: 'center',
    overflow: 'hidden',
    width: POSTER_WIDTH,
    minHeight: POSTER_HEIGHT,
    transformOrigin: 'bottom',
    borderRadius: 12,
    backgroundColor: theme.fill_base,
  },
  poster: {flexGrow: 1, backgroundColor: theme.fill_base},
});

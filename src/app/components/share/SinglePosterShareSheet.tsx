import {useRef, useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '../style/createStyle';
import {theme} from '../theme/theme';
import {PosterDrawnContext} from './posterDrawn';
import {POSTER_HEIGHT, POSTER_WIDTH} from './PosterCard';
import {ShareSheet, type ShareCallbacks} from './ShareSheet';

/** Shares the one poster that it is given. */
export function SinglePosterShareSheet({children, ...callbacks}: ShareCallbacks & {children: ReactNode}) {
  const captured = useRef<View>(null);
  const [isDrawn, setDrawn] = useState(false);
  return (
    <ShareSheet
      {...callbacks}
      card={undefined}
      captured={captured}
      isDrawn={isDrawn}
      poster={
        <View style={styles.card}>
          <View ref={captured} collapsable={false} style={styles.poster}>
            <PosterDrawnContext value={setDrawn}>{children}</PosterDrawnContext>
          </View>
        </View>
      }
    />
  );
}

const styles = createStyle({
  // A campaign's poster may be higher.
  card: {
    alignSelf: 'center',
    overflow: 'hidden',
    width: POSTER_WIDTH,
    minHeight: POSTER_HEIGHT,
    marginBottom: 30,
    borderRadius: 12,
    backgroundColor: theme.fill_base,
  },
  poster: {flexGrow: 1, backgroundColor: theme.fill_base},
});

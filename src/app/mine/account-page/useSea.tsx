import {useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import shore from '@/art/account/shore.svg';
import {Picture} from '@/platform/Picture';

/** So much is free below the last row of a page with a sea. */
const FREE_HEIGHT = toSceneScale(160);

/**
 * A quiet sea at the foot of a page, where its rows leave room for one. It lies behind the list and takes no touches.
 *
 * const {sea, measures} = useSea();
 * <BasePage showContent>{sea}<ScrollView {...measures}>…</ScrollView></BasePage>
 */
export function useSea() {
  const [height, setHeight] = useState(0);
  const [rowsHeight, setRowsHeight] = useState(Infinity);
  return {
    sea: height - rowsHeight >= FREE_HEIGHT && <Picture source={shore} style={styles.sea} />,
    measures: {
      onLayout: ({nativeEvent}: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
      onContentSizeChange: (_: number, rows: number) => setRowsHeight(rows),
    },
  };
}

const styles = createStyle({
  sea: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 'auto',
    aspectRatio: '375 / 132',
    pointerEvents: 'none',
  },
});

import {Children, type ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';

/** What there is to do with a lesson, two tiles a row. They fill the places that this gives them. */
export const LessonTiles = ({children}: {children: ReactNode}) => (
  <View style={styles.tiles}>{Children.map(children, tile => tile && <View style={styles.tile}>{tile}</View>)}</View>
);

const styles = createStyle({
  tiles: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16},
  tile: {width: 159},
});

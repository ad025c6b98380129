import type {ReactNode} from 'react';
import {View} from 'react-native';
import {GreyShape} from '@/app/components/kit/grey-shape/GreyShape';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {LessonListShapes} from '../lesson-list/LessonListShapes';

/**
 * Keeps the places of the level and of the lessons below it. What the list itself then shows while it loads are
 * the same shapes, so that the page changes once.
 */
export const SeriesShapes = ({children = <LessonListShapes />}: {children?: ReactNode}) => (
  <>
    <View style={styles.level}>
      <GreyShape width={160} height={12} style={styles.name} />
    </View>
    {children}
  </>
);

const styles = createStyle({
  level: {justifyContent: 'center', height: 42, paddingLeft: 16, backgroundColor: theme.fill_page},
  name: {backgroundColor: theme.border_color},
});

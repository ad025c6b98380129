import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import type {LessonCoverProps} from '@/app/components/lessons/lesson-cover/LessonCover';
import {LessonRow} from '@/app/components/lessons/LessonRow';

type Props = {lesson: LessonCoverProps & {name: string; text?: string}; tag?: ReactNode; onPress: () => void};

/** A lesson of a camp's whole course. */
export const CampLessonRow = (props: Props) => (
  <View style={styles.row}>
    <LessonRow {...props} />
  </View>
);

const styles = createStyle({row: {backgroundColor: theme.fill_base}});

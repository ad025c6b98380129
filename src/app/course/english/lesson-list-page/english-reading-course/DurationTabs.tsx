import {Fragment} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import type {CourseSeriesId} from '@/constants/courses';

type Props = {
  editions: readonly [CourseSeriesId, CourseSeriesId];
  active: CourseSeriesId;
  onChange: (edition: CourseSeriesId) => void;
};

const TITLES = ['15min', '25min'];

/** Switches between the shorter and the longer lessons. */
export const DurationTabs = ({editions, active, onChange}: Props) => (
  <View role="radiogroup" style={styles.row}>
    {editions.map((edition, index) => (
      <Fragment key={edition}>
        {index > 0 && <Text style={styles.line}>/</Text>}
        <TouchableOpacity
          role="radio"
          aria-checked={edition === active}
          style={styles.edition}
          onPress={() => onChange(edition)}>
          <Text style={[styles.title, edition === active && styles.active]}>{TITLES[index]}</Text>
        </TouchableOpacity>
      </Fragment>
    ))}
  </View>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', height: 44, paddingRight: 8},
  edition: {justifyContent: 'center', height: 44, paddingHorizontal: 8},
  title: {fontSize: 14, lineHeight: 20, color: theme.text_color_normal},
  active: {fontWeight: 'bold', color: theme.text_color_strong},
  line: {fontSize: 14, lineHeight: 20, color: theme.text_color_weak},
});

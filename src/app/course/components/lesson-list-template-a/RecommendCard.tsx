import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

/** Lessons to book now; `title` says in which week. */
export const RecommendCard = ({title, children}: {title?: string; children: ReactNode}) => (
  <View style={styles.card}>
    {children}
    {title && (
      <View style={styles.label}>
        <Text style={styles.title}>{title}</Text>
      </View>
    )}
  </View>
);

const styles = createStyle({
  card: {
    marginTop: 8,
    marginHorizontal: 16,
    marginBottom: 8,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: theme.fill_base,
  },
  label: {
    ext: ['center'],
    position: 'absolute',
    top: 0,
    right: 0,
    width: 43,
    height: 22,
    borderBottomLeftRadius: 8,
    backgroundColor: '#FFA61E',
  },
  title: {fontSize: 12, lineHeight: 18, fontWeight: 'bold', color: theme.text_color_inverse},
});

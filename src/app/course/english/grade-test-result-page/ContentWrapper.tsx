import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import flowers from '@/art/lesson-pages/grade-flowers.svg';
import head from '@/art/lesson-pages/grade-head.svg';
import hills from '@/art/lesson-pages/grade-hills.svg';
import {Picture} from '@/platform/Picture';
import {getLevelName} from '@/utils/lessonNames';

/** The test result as a diploma, above a landscape. */
export const ContentWrapper = ({level, children}: {level?: number; children: ReactNode}) => (
  <>
    <View style={styles.diploma}>
      <View style={styles.panel}>
        <View style={styles.frame}>{children}</View>
      </View>
      <Picture source={head} style={styles.head} />
      {level !== undefined && <Text style={styles.level}>{getLevelName(level)}</Text>}
    </View>
    <View style={styles.landscape}>
      <Picture source={hills} style={styles.hills} />
      <Picture source={flowers} style={styles.flowers} />
    </View>
  </>
);

const styles = createStyle({
  diploma: {marginHorizontal: 12, paddingTop: 66},
  head: {position: 'absolute', top: 4, alignSelf: 'center', width: 260, height: 104},
  level: {
    position: 'absolute',
    top: 60,
    alignSelf: 'center',
    ...GothamFont.bold,
    fontSize: 20,
    lineHeight: 36,
    color: theme.text_color_inverse,
  },
  panel: {padding: 8, borderRadius: 14, backgroundColor: theme.fill_base},
  frame: {
    paddingTop: 36,
    paddingHorizontal: 12,
    paddingBottom: 12,
    borderWidth: 1,
    borderColor: '#FFD97A',
    borderRadius: 8,
  },
  landscape: {marginTop: 'auto', paddingTop: 8},
  hills: {width: '100%', height: 'auto', aspectRatio: '375 / 132'},
  flowers: {position: 'absolute', left: 34, bottom: 22, width: 92, height: 84},
});

import ArrowRight from 'lucide-react-native/icons/arrow-right';
import {View} from 'react-native';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import passedPicture from '@/art/lesson-pages/result-passed.svg';
import sky from '@/art/lesson-pages/result-sky.svg';
import {CourseSeriesId} from '@/constants/courses';
import {useText} from '@/localization/catalogue';
import {getLevelName} from '@/utils/lessonNames';
import {ResultHead} from '../../components/test-result-card/ResultHead';

type Props = {
  /** Unknown without the catalogue. */
  level?: number;
  nextLevel?: number;
  passed: boolean;
  seriesId: number;
};

/** The same in every language. */
const SERIES: Record<number, string | undefined> = {
  [CourseSeriesId.Base]: 'Major Course',
  [CourseSeriesId.ReadTrainingCamp]: 'Reading Course',
};

export function UpgradeTitleSection({level, nextLevel, passed, seriesId}: Props) {
  const {upgradeSuccess, noUpgrade} = useText().testResult;
  const series = SERIES[seriesId];
  return (
    <ResultHead picture={passed ? passedPicture : sky} verdict={passed ? upgradeSuccess : noUpgrade}>
      {series && <Text style={styles.series}>{series}</Text>}
      {level !== undefined && (
        <View style={styles.levels}>
          <Text style={styles.level}>{getLevelName(level)}</Text>
          {passed && nextLevel ? (
            <>
              <LineIcon icon={ArrowRight} size={30} color={theme.text_color_inverse} style={styles.arrow} />
              <Text style={styles.level}>{nextLevel}</Text>
            </>
          ) : null}
        </View>
      )}
    </ResultHead>
  );
}

const styles = createStyle({
  series: {...GothamFont.bold, fontSize: 16, lineHeight: 24, color: theme.text_color_inverse},
  levels: {flexDirection: 'row', alignItems: 'center'},
  level: {...GothamFont.bold, fontSize: 36, lineHeight: 48, letterSpacing: -0.75, color: theme.text_color_inverse},
  arrow: {marginHorizontal: 10},
});

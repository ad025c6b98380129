import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {previewVideoOf, showLessonVideo} from '@/app/components/lessons/lesson-actions/lessonVideos';
import previewVideo from '@/art/test-engine/preview-video.svg';
import {countryIsCn} from '@/constants/countries';
import {TestType} from '@/constants/tests';
import {useText} from '@/localization/catalogue';
import type {TestInfoRecord} from '@/models/test/testRecords';
import {Picture} from '@/platform/Picture';

type Props = {testInfo: TestInfoRecord; testType: TestType};

/** The video that prepares for the test, where there is one. */
export function PreviewVideoButton({testInfo, testType}: Props) {
  const text = useText();
  const address = previewVideoOf(testInfo);
  const prepares = testType === TestType.Preview || testType === TestType.UnitReview;
  if (!address || !prepares || !countryIsCn()) return null;
  return (
    <TouchableOpacity style={styles.button} onPress={() => showLessonVideo(address)}>
      <Picture source={previewVideo} style={styles.picture} />
      <Text style={styles.name}>{text.lesson.previewVideo}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  button: {alignItems: 'center', alignSelf: 'flex-end', marginTop: 'auto', marginRight: 16},
  picture: {width: 72, height: 72},
  name: {fontSize: 14, lineHeight: 22, fontWeight: 'bold', color: theme.text_color_medium},
});

import {FlatList} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import type {Routes} from '@/app/navigation/routeTable';
import {LessonType} from '@/constants/lessons';
import {JumpStyle} from '@/constants/promotions';
import {KClassType} from '@/constants/roomTypes';
import type {PromotedCourse} from '@/models/promotion/promotionRecords';
import {coloredBar} from './coloredBar';

type Entry = PromotedCourse & {listImg: string};

function openCourse({courseId, klassType, pageTitle, pageColor, background}: Entry, style?: JumpStyle) {
  const lessonType = klassType === KClassType.LiveCourse ? LessonType.LiveCourse : undefined;
  if (style === JumpStyle.Theme) navigate('ThemeCoursePage', {courseId, pageTitle, pageColor, background, lessonType});
  else if (style === JumpStyle.Common)
    navigate('CourseListPage', {courseId, hideUnitTab: true, withoutAppointmentLimit: true, lessonType});
}

const entryKey = ({courseId}: Entry) => String(courseId);

/** The courses of a promoted series, a picture each. */
export function SeriesCoursePage({activity}: Routes['SeriesCoursePage']) {
  const {listTitle, pageColor, style, activities} = activity.info?.[0]?.jump ?? {};
  return (
    <BasePage showContent {...coloredBar(listTitle, pageColor)}>
      <FlatList
        data={activities}
        keyExtractor={entryKey}
        contentContainerStyle={styles.list}
        renderItem={({item}) => (
          <TouchableOpacity aria-label={item.pageTitle} style={styles.card} onPress={() => openCourse(item, style)}>
            <DefaultImage url={item.listImg} style={styles.picture} />
          </TouchableOpacity>
        )}
      />
    </BasePage>
  );
}

const styles = createStyle({
  list: {alignItems: 'center', paddingVertical: 16},
  card: {marginBottom: 16},
  picture: {width: 343, height: 166, borderRadius: 12},
});

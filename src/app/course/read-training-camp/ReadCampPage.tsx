import BookA from 'lucide-react-native/icons/book-a';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {EmptyPage} from '@/app/components/kit/empty-page/EmptyPage';
import {usePageData} from '@/app/components/kit/hooks/usePageData';
import {navigate} from '@/app/navigation/navigate';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {membershipModel} from '@/models/camp/membershipModel';
import {useModel} from '@/models/core/Model';
import {courseListModel} from '@/models/course/courseListModel';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {productSummaryModel} from '@/models/product/productSummaryModel';
import {userModel} from '@/models/user/userModel';
import {CurrentLevel} from '../components/current-level/CurrentLevel';
import {useShownCourse} from '../components/current-level/useShownCourse';
import {SeriesShapes} from '../components/series-lessons/SeriesShapes';
import {CampShapes} from './CampShapes';
import {ReadCampLessonList} from './ReadCampLessonList';
import {readCampRights} from './readCampRights';

const appId = APP_IDS.READ_TRAINING_CAMP;
const seriesId = CourseSeriesId.ReadTrainingCamp;

/** Picture books by level: those of today's classes, and the whole level to read at home. */
export function ReadCampPage() {
  const text = useText();
  const membership = useModel(membershipModel, all => all[appId]);
  const credits = useModel(productSummaryModel, ({trainingCamp}) => trainingCamp);
  const level = useModel(userModel, ({userApps}) => userApps?.[appId]?.level ?? 0);
  const {fetchState} = usePageData({
    courses: () => userCourseListModel.getCourseList(false),
    catalogue: () => courseListModel.getCourseList(appId),
    child: () => userModel.getUserInfo(true),
    membership: () => membershipModel.getMembership(appId),
    credits: () => productSummaryModel.getProductSummary({appIds: [appId], seriesId, position: 'trainingCamp'}),
  });
  const ownId = useModel(courseListModel, catalogue => {
    const levels = (catalogue[appId] ?? []).filter(course => course.seriesId === seriesId && course.published);
    return (levels.find(course => course.level === level) ?? levels[0])?.id;
  });
  const {courseId, course, onLevelChange} = useShownCourse(ownId, appId);

  const rights = readCampRights(membership, credits);
  const subtitle = () => {
    const {readCampFrozen, readCampVipLeft, readCampVipLeftTime} = text.course;
    if (rights.isFrozen) return readCampFrozen;
    if (rights.isMember) return readCampVipLeft({days: rights.daysLeft});
    return rights.hasCredits ? readCampVipLeftTime({time: credits.left}) : '';
  };
  return (
    <BasePage
      {...fetchState}
      shapes={
        <SeriesShapes>
          <CampShapes />
        </SeriesShapes>
      }
      navBarProps={{
        title: text.course.readTrainingCamp,
        subTitle: fetchState.showContent ? subtitle() : '',
        rightButton: {
          icon: BookA,
          label: text.bookstore.wordBook,
          onPress: () => void navigate('PictureBookWordPage', {}),
        },
      }}>
      <CurrentLevel appId={appId} seriesId={seriesId} course={course} onLevelChange={onLevelChange} />
      {courseId === undefined ? (
        <EmptyPage />
      ) : (
        <ReadCampLessonList courseId={courseId} rights={rights} isActive={course?.level === level} />
      )}
    </BasePage>
  );
}

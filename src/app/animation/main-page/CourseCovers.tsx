import {ScrollView} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {LoginTouchableOpacity} from '@/app/components/sign-in/LoginTouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import type {AnimationCourseEntry, AnimationSectionRecord} from '@/models/animation/animationRecords';
import {localLogo, localName} from './tabSections';

function openCourse({courseId, type, forbidden, ...names}: AnimationCourseEntry) {
  if (forbidden) Toast.show(chain.animation.comeSoon);
  else if (courseId !== undefined) navigate('AnimationLessonListPage', {courseId, type, title: localName(names)});
}

type Props = {section: AnimationSectionRecord; isOwned: (entry: AnimationCourseEntry) => boolean};

/** The courses of a subject that the child has. */
export const CourseCovers = ({section, isOwned}: Props) => (
  <>
    <SectionHeading title={localName(section)} style={styles.title} />
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.covers}>
      {section.listData.filter(isOwned).map(entry => (
        <LoginTouchableOpacity
          key={entry.courseId}
          checkLogin
          aria-label={localName(entry)}
          onPress={() => openCourse(entry)}>
          <DefaultImage url={localLogo(entry)} defaultImageScale={0.8} style={styles.cover} />
        </LoginTouchableOpacity>
      ))}
    </ScrollView>
  </>
);

const styles = createStyle({
  title: {marginTop: 24, marginBottom: 12, marginHorizontal: 16},
  covers: {gap: 12, paddingHorizontal: 16},
  cover: {width: 130, height: 160, borderRadius: 12},
});

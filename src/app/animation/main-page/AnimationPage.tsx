import {useCallback, useMemo} from 'react';
import {ScrollView} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {usePageData} from '@/app/components/kit/hooks/usePageData';
import {useScreenFocus} from '@/app/components/kit/hooks/useScreenFocus';
import {LoadingLayer} from '@/app/components/kit/loading/LoadingLayer';
import {pageScroll} from '@/app/components/kit/nav-bar/pageScroll';
import {RefreshControl} from '@/app/components/kit/refresh-control/RefreshControl';
import {TabTitle} from '@/app/components/kit/section-heading/TabTitle';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {countryIsCn} from '@/constants/countries';
import {useText} from '@/localization/catalogue';
import {animationModel, animationOtherModel} from '@/models/animation/animationModel';
import type {AnimationCourseEntry} from '@/models/animation/animationRecords';
import {bookVideoModel, isOwnedCourse} from '@/models/animation/bookVideoModel';
import {useModel} from '@/models/core/Model';
import {useIsLogin} from '@/models/passport/tokenModel';
import {CourseCovers} from './CourseCovers';
import {FixedCovers} from './FixedCovers';
import {FreeCard} from './FreeCard';
import {tabSections} from './tabSections';

const PAGE = 'AnimationPage';

/** The tab with songs for everybody and, where Chinese is spoken, the courses that the child has as videos. */
export function AnimationPage() {
  const {myVideo} = useText().animation;
  const isLogin = useIsLogin();
  const main = useModel(animationModel);
  const others = useModel(animationOtherModel);
  const textbooks = useModel(bookVideoModel);
  const sections = useMemo(() => tabSections(main, others, textbooks), [main, others, textbooks]);
  const {fetchState, refresh} = usePageData({
    sections: {load: () => Promise.all([animationModel.getData(), animationOtherModel.getData()]), on: ['open']},
    textbooks: {load: async () => isLogin && bookVideoModel.getBookVideoList(), isOptional: true},
  });
  // Without the child's courses the tab has only songs. It is mounted once, so each visit asks again for what failed.
  useScreenFocus(
    useCallback(() => {
      const {getBookVideoList} = bookVideoModel;
      if (getBookVideoList.status.getState().message !== undefined) getBookVideoList();
    }, []),
  );

  const [first, ...further] = sections;
  const hasCourses = isLogin && countryIsCn() && sections.some(({isFree}) => !isFree);
  const isOwned = ({courseId}: AnimationCourseEntry) => isOwnedCourse(textbooks, courseId);
  const title = <TabTitle title={myVideo} style={styles.title} />;
  return (
    <BasePage
      {...fetchState}
      shapes={
        <>
          {title}
          <LoadingLayer animating />
        </>
      }
      showEmpty={sections.length === 0}
      statusBarProps={{notListenScroll: true}}
      navBarProps={{title: myVideo, hideLeftIcon: true, fixedData: {pageName: PAGE}}}>
      <ScrollView
        refreshControl={<RefreshControl {...refresh} />}
        {...pageScroll(PAGE)}
        contentContainerStyle={styles.content}>
        {title}
        {hasCourses ? <FreeCard section={first} /> : <FixedCovers section={first} />}
        {countryIsCn() &&
          further.map(section => <CourseCovers key={section.nameEn} section={section} isOwned={isOwned} />)}
      </ScrollView>
    </BasePage>
  );
}

const styles = createStyle({
  content: {paddingBottom: 24},
  title: {marginTop: 20, marginBottom: 16, marginHorizontal: 16},
});

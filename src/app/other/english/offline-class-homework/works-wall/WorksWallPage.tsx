import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {NavBarType} from '@/app/components/kit/nav-bar/NavBar';
import {pageScroll} from '@/app/components/kit/nav-bar/pageScroll';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {GuestPage} from '@/app/components/sign-in/go-login-page/GuestPage';
import type {Routes} from '@/app/navigation/routeTable';
import allDone from '@/art/empty/all-done.svg';
import cheer from '@/art/mascot/cheer.svg';
import ground from '@/art/school-tests/wall-header.svg';
import {useIsLogin} from '@/models/passport/tokenModel';
import {Picture} from '@/platform/Picture';
import {loadWall, type Wall} from './loadWall';
import {WorkLists} from './WorkLists';

const PAGE = 'WorksWallPage';
const TITLE = '作品墙';
/** The height of the status bar in the design. */
const STATUS_BAR = 44;

function Works({courseId, lessonId, classId, homeworkType}: Routes['WorksWallPage']) {
  const {top} = useSafeAreaInsets();
  const [wall, setWall] = useState<Wall>();
  const {fetchState} = useFetch(() => loadWall(courseId, lessonId, classId), [courseId, lessonId, classId], {
    onSuccess: setWall,
  });
  const isReady = fetchState.showContent && wall !== undefined;
  const isEmpty = !wall?.own && !wall?.friends.length;
  return (
    <BasePage
      {...fetchState}
      statusBarProps={{barStyle: isReady ? 'light-content' : 'dark-content'}}
      navBarProps={{
        title: TITLE,
        inverse: isReady,
        navBarType: NavBarType.opacity,
        fixedData: isReady ? {pageName: PAGE} : undefined,
      }}
      contentContainerStyle={isReady && styles.page}>
      {wall && (
        <ScrollView bounces={false} showsVerticalScrollIndicator={false} {...pageScroll(PAGE)}>
          <View style={[styles.sky, {paddingTop: Math.max(0, top - toSceneScale(STATUS_BAR))}]}>
            <View style={styles.header}>
              <Picture source={ground} fit="cover" style={styles.ground} />
              {!isEmpty && <Picture source={cheer} style={styles.mascot} />}
              <Text isPageTitle role="heading" style={styles.title}>
                {TITLE}
              </Text>
              <Text style={styles.count}>{`共${wall.total}位同学发布`}</Text>
            </View>
          </View>
          <View style={styles.content}>
            {isEmpty ? (
              <View style={styles.empty}>
                <Picture source={allDone} style={styles.emptyPicture} />
                <Text style={styles.emptyText}>还没同学上传噢 ，快来当第一人吧！</Text>
              </View>
            ) : (
              <WorkLists wall={wall} courseId={courseId} lessonId={lessonId} homeworkType={homeworkType} />
            )}
          </View>
        </ScrollView>
      )}
    </BasePage>
  );
}

/** What the child and its classmates have handed in for a lesson. */
export const WorksWallPage = (props: Routes['WorksWallPage']) =>
  useIsLogin() ? <Works {...props} /> : <GuestPage title={TITLE} />;

const HEADER = 186;
const CONTENT_TOP = 150;

const styles = createStyle({
  page: {backgroundColor: theme.fill_page},
  sky: {backgroundColor: theme.brandPrimary},
  header: {height: HEADER, paddingTop: 74, paddingHorizontal: 20, overflow: 'hidden'},
  ground: {position: 'absolute', top: 0, left: 0, right: 0, width: '100%', height: HEADER},
  mascot: {position: 'absolute', top: 54, right: 12, width: 112, height: 100},
  title: {fontSize: 22, lineHeight: 40, fontWeight: 'bold', color: theme.text_color_inverse},
  count: {fontSize: 14, lineHeight: 22, color: theme.text_color_inverse},
  content: {marginTop: CONTENT_TOP - HEADER, paddingHorizontal: 16, paddingBottom: 24},
  empty: {alignItems: 'center', paddingVertical: 40, borderRadius: 14, backgroundColor: theme.fill_base},
  emptyPicture: {width: 260, height: 180},
  emptyText: {marginTop: 16, fontSize: 16, lineHeight: 24, color: theme.text_color_weak},
});

import {useState} from 'react';
import {FlatList, useWindowDimensions, View} from 'react-native';
import {SubjectSelect, type SubjectOption} from '@/app/components/family/SubjectSelect';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {DefaultTabBar} from '@/app/components/kit/scrollable-tab-view/DefaultTabBar';
import {pageTabs} from '@/app/components/kit/scrollable-tab-view/pageTabs';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {SongCard} from '@/app/components/lessons/songs/SongCard';
import {SongShapes} from '@/app/components/lessons/songs/SongShapes';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {FIREBASE_SCREEN_VIDEO_VENUE} from '@/constants/analytics';
import {countryIsCn} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {useIsLogin} from '@/models/passport/tokenModel';
import {songModel, type SongVideoRecord} from '@/models/song/songModel';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {countOpenSongs, englishTabs, mathTabs, songsOf} from './songTabs';

const SUBJECTS: SubjectOption[] = [
  {id: APP_IDS.ENGLISH, name: 'app.tarvo'},
  {id: APP_IDS.MATH, name: 'app.puzzle'},
];
const ROW_HEIGHT = toSceneScale(206);

const rowKey = ({id}: SongVideoRecord) => String(id);

/** Songs to watch. Where Chinese is spoken, there are some for math too. */
export function VideoVenuePage() {
  const text = useText();
  const {width} = useWindowDimensions();
  const {push} = usePageNavigation();
  const isLogin = useIsLogin();
  const [subject, setSubject] = useState(APP_IDS.ENGLISH);
  const [place, setPlace] = useState(0);

  const isMath = subject === APP_IDS.MATH;
  const tabs = isMath ? mathTabs : englishTabs(text);
  const {tab} = tabs[place]!;
  const songs = useModel(songModel, lists => songsOf(lists, tab));
  const openCount = countOpenSongs(tab, songs, useModel(userCourseListModel));

  const load = async () => {
    if (!isMath) await songModel.getVideoList();
    // Which levels the child has learned matters for math only.
    else await Promise.all([songModel.getMathVideoList(), isLogin && userCourseListModel.getCourseList(false)]);
  };
  const {ready, fetchState} = useFetch(load, [isMath], {hasContent: songs.length > 0});

  const chooseSubject = (chosen: APP_IDS) => {
    setSubject(chosen);
    setPlace(0);
    if (chosen === APP_IDS.MATH) tarvoAnalytic.sendAnalyticsEvent({event: 'clk_video_thingking'});
  };
  return (
    <BasePage
      showContent
      navBarProps={{
        title: text.service.videoGallery,
        children: countryIsCn() && (
          <SubjectSelect data={SUBJECTS} appId={subject} style={styles.subject} onChange={chooseSubject} />
        ),
      }}
      firebaseScreen={FIREBASE_SCREEN_VIDEO_VENUE}>
      <View style={styles.tabs}>
        <DefaultTabBar
          tabs={tabs.map(({title}) => ({tabLabel: title}))}
          activeTab={place}
          goToPage={setPlace}
          tabBarPosition="top"
          containerWidth={width}
          tabWidth={width / tabs.length}
          activeTextColor={pageTabs.tabBarActiveTextColor}
          inactiveTextColor={pageTabs.tabBarInactiveTextColor}
          style={pageTabs.tabBarStyle}
          textStyle={pageTabs.tabBarTextStyle}
          activeTextStyle={pageTabs.tabBarActiveTextStyle}
          underLineWidth={pageTabs.tabBarUnderLineWidth}
          underlineStyle={pageTabs.tabBarUnderlineStyle}
        />
      </View>
      <BasePage isChildComponent {...fetchState} shapes={<SongShapes />} showEmpty={ready && songs.length === 0}>
        <FlatList
          // Another list begins at its first song.
          key={tab}
          data={songs}
          keyExtractor={rowKey}
          renderItem={({item, index}) => (
            <View style={styles.row}>
              <SongCard
                song={item}
                isLocked={index >= openCount}
                onPress={() => {
                  if (index < openCount) push('VideoPage', {tab, index});
                  else Toast.show('不是当前在学级别无法观看哦~');
                }}
              />
            </View>
          )}
          getItemLayout={(_, index) => ({length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index})}
          initialNumToRender={5}
          maxToRenderPerBatch={5}
          windowSize={7}
          contentContainerStyle={styles.songs}
        />
      </BasePage>
    </BasePage>
  );
}

const styles = createStyle({
  subject: {position: 'absolute', right: 16},
  // The touch areas of the tabs are higher than the tabs, and would take touches from the bar above.
  tabs: {overflow: 'hidden'},
  songs: {paddingBottom: 48},
  row: {height: 206, paddingTop: 16, alignItems: 'center'},
});

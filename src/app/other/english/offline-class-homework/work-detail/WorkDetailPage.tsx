import {useWindowDimensions, View} from 'react-native';
import {VideoStill} from '@/app/components/answers/VideoStill';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {LoadingLayer} from '@/app/components/kit/loading/LoadingLayer';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import type {Routes} from '@/app/navigation/routeTable';
import {HOMEWORK_TYPE} from '@/constants/homework';
import {Picture} from '@/platform/Picture';
import {LikeButton} from '../works-wall/LikeButton';
import {LostPicture} from '../works-wall/LostPicture';
import {TeacherReview} from '../works-wall/TeacherReview';
import {useLike} from '../works-wall/useLike';
import {usePictureSize} from '../works-wall/usePictureSize';
import {coverOfWork} from '../works-wall/workKinds';

/** A picture or a video of the works wall, as wide as the screen. */
export function WorkDetailPage({courseId, lessonId, homeworkType, data, like, number}: Routes['WorkDetailPage']) {
  const {studentId, homeworkVideo, reviewedVoice} = data;
  const likes = useLike({courseId, lessonId, studentId, homeworkType}, {isLiked: like, count: number});
  const {width} = useWindowDimensions();
  const cover = usePictureSize(coverOfWork(data, homeworkType));
  const isVideo = homeworkType === HOMEWORK_TYPE.video;
  return (
    <BasePage showContent navBarProps={{title: '作品墙'}}>
      <View style={styles.area}>
        <LoadingLayer animating={cover === undefined} />
        {cover !== undefined && (
          <View style={{width, height: cover ? (width * cover.height) / cover.width : width / 2}}>
            {cover ? (
              <Picture source={{uri: cover.uri}} label="作品" style={styles.picture} />
            ) : (
              <LostPicture isVideo={isVideo} />
            )}
            {isVideo && homeworkVideo ? (
              <VideoStill style={styles.video} onPress={() => VideoPlayer.show(homeworkVideo)} />
            ) : null}
          </View>
        )}
      </View>
      <View style={styles.footer}>
        {reviewedVoice ? <TeacherReview reviewUri={reviewedVoice} /> : <View />}
        <LikeButton {...likes} isLarge />
      </View>
    </BasePage>
  );
}

const styles = createStyle({
  area: {ext: ['center'], flex: 1, minHeight: 0, overflow: 'hidden', backgroundColor: theme.fill_page},
  picture: {width: '100%', height: '100%'},
  video: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    paddingHorizontal: 20,
  },
});

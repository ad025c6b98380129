import {View} from 'react-native';
import {PlayMark} from '@/app/components/kit/play-mark/PlayMark';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {isChineseString} from '@/app/components/kit/theme/fonts';
import type {VideoRow} from '@/app/components/lessons/video-lessons/videoRows';
import {LessonPicture} from '@/app/components/lessons/video-lessons/LessonPicture';
import {playVideos} from '@/app/components/lessons/video-lessons/playVideos';
import {StarterTestButton} from '@/app/components/lessons/video-lessons/TestButtons';
import {useIsVideoWatched} from '@/app/components/lessons/video-lessons/watched';
import {CourseId} from '@/constants/courses';
import {cardStyles} from './cardStyles';

/** A video of a starter or thinking course. */
export function VideoLessonCard({row, rows}: {row: VideoRow; rows: readonly VideoRow[]}) {
  const {courseId, lessonId, name, coverUri, videoUri, isReview} = row;
  return (
    <View style={cardStyles.card}>
      <LessonPicture
        name={name}
        uri={coverUri}
        isWatched={useIsVideoWatched(row)}
        style={cardStyles.picture}
        onPress={videoUri ? () => playVideos(rows, row) : undefined}>
        {videoUri ? <PlayMark /> : null}
      </LessonPicture>
      <View style={cardStyles.footer}>
        <I18nText isBold={!isChineseString(name)} numberOfLines={1} style={cardStyles.name}>
          {name}
        </I18nText>
        {courseId === CourseId.StarterVideos && !isReview && (
          <StarterTestButton isSmall courseId={courseId} lessonId={lessonId} />
        )}
      </View>
    </View>
  );
}

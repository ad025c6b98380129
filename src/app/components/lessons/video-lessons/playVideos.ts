import {videoLessonProgressModel, type WatchedVideo} from '@/models/animation/videoLessonProgressModel';
import {watchSignIn} from '@/models/core/signIn';
import {succeeded} from '@/models/core/succeeded';
import {userCourseModel} from '@/models/course/userCourseModel';
import {getWholeUrl} from '@/utils/urls';
import {playSeries} from '../../kit/video-player/playSeries';
import type {VideoRow} from './videoRows';
import {resumeAt, videoProgressOf} from './watched';

const toEpisode = ({courseId, lessonId, idx = 0, videoUri}: VideoRow) => ({
  uri: getWholeUrl(videoUri),
  courseId,
  lessonId,
  idx,
});

type Episode = ReturnType<typeof toEpisode>;

/**
 * Plays the video of a row from where the child left it, and then those of the rows below. The service learns how far
 * each was watched, and `onSaved` what it has taken.
 */
export function playVideos(rows: readonly VideoRow[], tapped: VideoRow, onSaved?: (video: WatchedVideo) => void) {
  // A lesson without a video would stop the series with an error.
  const playable = rows.filter(({videoUri}) => videoUri);
  const place = playable.findIndex(({key}) => key === tapped.key);
  if (place < 0) return;
  const series = playable.map(toEpisode);
  const {courseId} = tapped;

  const isSameSignIn = watchSignIn();
  // One after the other: a video that is closed right after its end is saved twice, and the last word counts.
  let saving: Promise<unknown> = Promise.resolve();
  let isAllSaved = true;
  const save = (episode: Episode, videoTime: number, watchTime: number) => {
    if (!isSameSignIn()) return;
    const {uri: _, ...video} = {...episode, videoTime, watchTime};
    userCourseModel.updateVideo(video);
    saving = saving.then(async () => {
      if (!isSameSignIn()) return;
      if (await succeeded(videoLessonProgressModel.uploadVideoProgress(video))) onSaved?.(video);
      else isAllSaved = false;
    });
  };

  playSeries({
    series,
    place,
    startAt: resumeAt(videoProgressOf(userCourseModel.state[courseId], tapped)),
    onVideoEnd: (episode, length, position) => {
      if (episode && length) save(episode, length, position);
    },
    onHide: async (episode, length, position) => {
      if (!episode) return;
      // For a video that is closed before it begins, or at its end, the place that is known holds.
      if (length && position) save(episode, length, position);
      await saving;
      // After a save that failed, the service's list would bring the child back to an earlier place.
      if (isSameSignIn() && isAllSaved) userCourseModel.course(courseId);
    },
  });
}

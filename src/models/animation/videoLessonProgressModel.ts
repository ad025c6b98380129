import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';

export type WatchedVideo = {
  courseId: number;
  lessonId: number;
  /** Its place among the videos of the lesson. */
  idx: number;
  /** Length and position in whole seconds. */
  videoTime: number;
  watchTime: number;
};

/** Tells the service how far a video of a lesson was watched. */
class VideoLessonProgressModel extends Model<object> {
  protected initialState = {};

  uploadVideoProgress = this.request(({courseId, lessonId, idx, ...times}: WatchedVideo) =>
    $api.post(path`/s/progress/courses/${courseId}/lessons/${lessonId}/video`, {body: {...times, idx: String(idx)}}),
  );
}

export const videoLessonProgressModel = new VideoLessonProgressModel();

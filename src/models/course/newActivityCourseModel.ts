import dayjs from 'dayjs';
import {APP_IDS} from '@/constants/subjects';
import {deviceMs} from '@/utils/clock';
import {$staticApi} from '../core/api';
import {ActivityModel, findOwned, isRunning, type Offer, type Period} from './ActivityModel';

type ArtActivityRecord = Period & {
  /** "LessonLoop" offers one lesson a week, in turn; others offer all. */
  type?: string;
  course?: Record<number, (Offer & {productId?: number}) | undefined>;
};

const CACHED_MS = 60 * 60_000;

/** The activities of art. */
class NewActivityCourseModel extends ActivityModel<ArtActivityRecord> {
  getActivityCourse = this.request(() =>
    $staticApi.get<{art?: readonly ArtActivityRecord[]}>('/app/parent/activity-course/data.json', {
      throttle: {duration: CACHED_MS},
    }),
  );

  protected async findActivity(appId: APP_IDS, courseId: number) {
    const {response} = await this.getActivityCourse();
    const running = appId === APP_IDS.ART ? (response.art ?? []).filter(isRunning) : [];
    const priced = running.flatMap(activity => {
      const productId = activity.course?.[courseId]?.productId;
      return productId ? [{activity, productId}] : [];
    });
    return (await findOwned(priced))?.activity;
  }

  protected offerOf({course}: ArtActivityRecord, courseId: number) {
    const offer = course?.[courseId];
    return offer?.courseId ? offer : undefined;
  }

  protected choose({type, beginTime}: ArtActivityRecord, {lessonIds = []}: Offer) {
    const week = dayjs(deviceMs()).diff(beginTime, 'week');
    const offered = type === 'LessonLoop' ? lessonIds.slice(week % lessonIds.length).slice(0, 1) : lessonIds;
    return {lessonIds: offered, seatsFor: offered};
  }
}

export const newActivityCourseModel = new NewActivityCourseModel();

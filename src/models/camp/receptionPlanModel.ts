import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {ReceptionPlanRecord, ReceptionPlanSetRecord} from './receptionRecords';

/** A camp that children join goes by its own id, one that follows their level by its course. */
export type CampKey = {campId?: number; courseId?: number};

type SentPlan = Partial<ReceptionPlanRecord> & Pick<ReceptionPlanRecord, 'beginAt' | 'endAt'>;
type SentPlans = {isAllow?: boolean; plans?: readonly (SentPlan | null)[]};

/** What the camps teach next, by camp id, else by course id. */
class ReceptionPlanModel extends SignedInModel<Record<number, ReceptionPlanSetRecord | undefined>> {
  protected initialState: Record<number, ReceptionPlanSetRecord | undefined> = {};

  getPlanList = this.request(
    ({campId, courseId}: CampKey) =>
      $api.get<SentPlans>('/s/receptions/v2/plans', {
        query: {courseId, campId},
        inOrder: true,
        part: `${campId} ${courseId}`,
      }),
    (state, {response: {isAllow = false, plans = []}}, {campId, courseId}) => {
      const known = plans.filter(plan => plan !== null);
      state[campId || (courseId ?? 0)] = {
        isAllow,
        plans: known.map(plan => ({lessons: [], trialLessons: [], ...plan})),
      };
    },
  );
}

export const receptionPlanModel = new ReceptionPlanModel();

import {Alert} from '../alert/Alert';
import {lazyOverlay} from '../overlay/lazyOverlay';
import {showOverlay, type OverlayHandle} from '../overlay/showOverlay';
import type {ScheduleSheetParams} from './params';

const ScheduleSheet = lazyOverlay<ScheduleSheetParams & {onHide: () => void}>(() =>
  import('./ScheduleSheetContainer').then(module => module.ScheduleSheetContainer),
);

/** Lessons that the child needs things for, which the school sends to the family. */
const LESSONS_WITH_TEACHING_AID: readonly number[] = [5722, 5723, 5724, 5725];
/** The sheet has come up by then. */
const NOTICE_MS = 500;

let sheet: OverlayHandle | undefined;

/** The one place where classes are booked, moved and given to another teacher, above any page. */
export const ScheduleActionSheet = {
  /** Opens nothing while another booking sheet is open, as after a double tap. */
  async show(params: ScheduleSheetParams) {
    if (sheet && !sheet.isDestroy) return;
    ScheduleActionSheet.checkThinkingTeachingAid(params.lessonId, Boolean(params.appointmentId));
    sheet = showOverlay(remove => <ScheduleSheet {...params} onHide={remove} />);
  },
  /** Takes the sheet away at once. */
  remove: () => sheet?.sibling.destroy(),
  checkThinkingTeachingAid(lessonId: number, isBooked: boolean) {
    if (isBooked || !LESSONS_WITH_TEACHING_AID.includes(lessonId)) return;
    setTimeout(() => Alert.show({content: '本课程需使用配套教具，请确认您已收到配套教具再进行预约哦~'}), NOTICE_MS);
  },
};

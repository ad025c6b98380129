import type {EventName} from '@/utils/events';

/** What the tabs of the purchase section tell their copy at the top of the screen. */
type StickyTabs =
  | {show: false}
  | {
      show: true;
      /** The height of the phone's own bar above them. */
      fixedTopOffset: number;
      tabs: readonly string[];
      tabIndex: number;
      onPressTabItem: (index: number) => void;
    };

export const EVENT_HOME_COURSE_TAB: EventName<StickyTabs> = 'eventHomeCourseTab';

import {useCallback, useEffect, useRef} from 'react';
import {useScreenBlur, useScreenFocus} from '@/app/components/hooks/useScreenFocus';
import {TestResultSheet, type TestResultProps} from '@/app/components/test-result-sheet/TestResultSheet';
import {EVENT_TEST_FIRST_FINISH} from '@/constants/events';
import {useEvent} from '@/utils/events';

/** The schedule stands still again by then. */
const SHOW_MS = 200;

/** Shows the result of a test that was opened from this tab and finished for the first time, once the parent is back. */
export function useFirstFinish(pageType: string) {
  const finished = useRef<TestResultProps>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEvent(EVENT_TEST_FIRST_FINISH, ({pageType: openedBy, courseId, lessonId, testType}) => {
    if (openedBy === pageType) finished.current = {courseId, lessonId, testType};
  });
  const stop = useCallback(() => clearTimeout(timer.current), []);
  useScreenFocus(
    useCallback(() => {
      stop();
      timer.current = setTimeout(() => {
        const test = finished.current;
        finished.current = undefined;
        if (test) TestResultSheet.show(test);
      }, SHOW_MS);
    }, [stop]),
  );
  useScreenBlur(stop);
  useEffect(() => stop, [stop]);
}

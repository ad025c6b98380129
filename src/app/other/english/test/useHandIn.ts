import {useCallback, useEffect, useRef, useState} from 'react';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Loading} from '@/app/components/kit/loading/Loading';
import type {OverlayHandle} from '@/app/components/kit/overlay/showOverlay';
import {EVENT_EXIT_CLASSROOM} from '@/constants/events';
import {chain} from '@/localization/catalogue';
import {classroomModel} from '@/models/classroom/classroomModel';
import {RequestFailure} from '@/models/core/request';
import {watchSignIn} from '@/models/core/signIn';
import {loadStanding, saveCombo, type FinishedCombo, type OpenTest, type Standing} from '@/models/test/testRequests';
import {testSummaryModel} from '@/models/test/testSummaryModel';
import {emitEvent, onEvent, type EventName} from '@/utils/events';
import {keptWork, type WorkPlace} from './keptWork';

/** A combo's answers have reached the service. */
export const EVENT_COMBO_SAVED: EventName<{test: OpenTest; record: FinishedCombo['record']}> = 'EVENT_COMBO_SAVED';

type Job = {test: OpenTest; combo: FinishedCombo; place: WorkPlace};

const ask = (sendAgain: () => void) =>
  Alert.show({
    content: chain.test.saveFail,
    buttons: [{text: chain.common.confirm, onPress: sendAgain}, {text: chain.common.cancel}],
  });

async function send({test, combo, place}: Job) {
  await saveCombo(test, combo);
  emitEvent(EVENT_COMBO_SAVED, {test, record: combo.record});
  const standing = await loadStanding(test);
  keptWork.remove(place);
  return standing;
}

function store({summary, testDetails}: Standing) {
  testSummaryModel.setSummary(summary);
  testSummaryModel.setDetails(testDetails);
}

/** The page has gone. Nothing disturbs a class, so the child is asked after it. */
function offerLater(job: Job) {
  const isSameSignIn = watchSignIn();
  const sendAgain = async () => {
    const endWait = Loading.showInPage();
    try {
      const standing = await send(job);
      if (isSameSignIn()) store(standing);
    } catch {
      if (isSameSignIn()) offerLater(job);
    } finally {
      endWait();
    }
  };
  if (!classroomModel.state.isEnter) return void ask(sendAgain);
  const stop = onEvent(EVENT_EXIT_CLASSROOM, () => {
    stop();
    if (isSameSignIn()) ask(sendAgain);
  });
}

/**
 * Saves one finished combo at a time and tells how the child stands then. After a failure the child is asked whether to
 * send it again, also when the page has been closed meanwhile.
 */
export function useHandIn(onSaved: (standing: Standing, combo: FinishedCombo) => void) {
  const [isSaving, setSaving] = useState(false);
  const page = useRef({isOpen: true, isBusy: false});
  const failed = useRef<{job: Job; dialog: OverlayHandle}>(undefined);
  const latest = useRef(onSaved);
  latest.current = onSaved;

  useEffect(() => {
    const own = page.current;
    own.isOpen = true;
    return () => {
      own.isOpen = false;
      if (!failed.current || failed.current.dialog.isDestroy) return;
      const {job, dialog} = failed.current;
      dialog.sibling.destroy();
      if (classroomModel.state.isEnter) offerLater(job);
    };
  }, []);

  const handIn = useCallback(async (job: Job) => {
    const own = page.current;
    if (own.isBusy) return;
    own.isBusy = true;
    setSaving(true);
    failed.current = undefined;
    const isSameSignIn = watchSignIn();
    const {testSummary} = testSummaryModel.state;
    try {
      const standing = await send(job);
      // Another test may have been opened since the page was closed.
      if (isSameSignIn() && (own.isOpen || testSummaryModel.state.testSummary === testSummary)) store(standing);
      if (own.isOpen) latest.current(standing, job.combo);
    } catch (error) {
      if (!(error instanceof RequestFailure)) throw error;
      if (own.isOpen) failed.current = {job, dialog: ask(() => handIn(job))};
      else if (isSameSignIn()) offerLater(job);
    } finally {
      own.isBusy = false;
      setSaving(false);
    }
  }, []);
  return {handIn, isSaving};
}

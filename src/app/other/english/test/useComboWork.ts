import {useEffect, useRef, useState} from 'react';
import {useAppState} from '@/app/components/kit/hooks/useAppState';
import {hasAnswers} from './comboRules';
import {keptWork, type WorkPlace} from './keptWork';
import type {ComboWork} from './test-template/comboTemplate';

/** What the child has given in the open combo and not handed in. `isOff` is for looking through saved answers. */
export function useComboWork(place: WorkPlace, isOff: boolean) {
  const load = () => ({of: place.comboId, work: isOff ? undefined : keptWork.load(place)});
  const [kept, setKept] = useState(load);
  if (kept.of !== place.comboId) setKept(load());
  const work = useRef<ComboWork>(undefined);
  const [hasWork, setHasWork] = useState(false);

  const onWorkChange = (now?: ComboWork) => {
    work.current = now;
    setHasWork(hasAnswers(now?.answers) || hasAnswers(now?.unconfirmed));
  };
  const isForRestart = useRef(false);
  useEffect(() => {
    onWorkChange(kept.work);
    if (kept.work) keptWork.remove(place);
    return () => {
      if (isForRestart.current) keptWork.remove(place);
      isForRestart.current = false;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each combo that opens
  }, [kept]);

  const save = () => {
    if (hasWork && work.current) keptWork.save(place, work.current);
  };
  // Phones end apps in the background. As long as this one lives, the child may still throw its answers away.
  useAppState(hasReturned => {
    if (hasReturned || !hasWork) return;
    save();
    isForRestart.current = true;
  });

  return {
    keptWork: kept.work,
    onWorkChange,
    hasWork,
    /** Until the combo is opened again. */
    keep: () => {
      isForRestart.current = false;
      save();
    },
  };
}

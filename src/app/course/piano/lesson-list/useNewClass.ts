import {useEffect, useRef, useState} from 'react';

/**
 * The class that has been booked since the page had loaded, if any. One that only was missing from an answer is not new.
 */
export function useNewClass(ids: readonly number[], isLoaded: boolean) {
  const known = useRef<Set<number>>(undefined);
  const [newId, setNewId] = useState<number>();
  const list = ids.join();
  useEffect(() => {
    if (!isLoaded) {
      // It loads for another child, too.
      known.current = undefined;
      setNewId(undefined);
      return;
    }
    const present = list ? list.split(',').map(Number) : [];
    const added = known.current && present.find(id => !known.current?.has(id));
    known.current = new Set([...(known.current ?? []), ...present]);
    if (added !== undefined) setNewId(added);
  }, [list, isLoaded]);
  return newId;
}

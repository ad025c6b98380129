import {useEffect, useRef} from 'react';

/** Calls `onChange` when `value` has become another one. With another `subject` it is the value of something else. */
export function useChange(value: unknown, subject: unknown, onChange: () => void) {
  const known = useRef({value, subject});
  const latest = useRef(onChange);
  latest.current = onChange;
  useEffect(() => {
    const before = known.current;
    known.current = {value, subject};
    if (before.subject === subject && before.value !== value) latest.current();
  }, [value, subject]);
}

import {createContext, useContext, useEffect} from 'react';

/** Hears whether the poster inside is complete, so that nobody shares half of one. */
export const PosterDrawnContext = createContext<(isDrawn: boolean) => void>(() => undefined);

export function useReportDrawn(isDrawn: boolean) {
  const report = useContext(PosterDrawnContext);
  useEffect(() => {
    if (!isDrawn) return undefined;
    report(true);
    return () => report(false);
  }, [isDrawn, report]);
}

type Facts = {
  /** The test was taken. */
  isDone: boolean;
  /** The child may not learn the course. */
  isLocked: boolean;
  /** The service opens the test, however many lessons are finished. */
  isOpen?: boolean;
  total: number;
  finished: number;
  /** The share of the lessons that has to be finished. */
  ratio: number;
};

type Answer = {is: 'result' | 'locked' | 'test'} | {is: 'tooFew'; minLimit: number} | {is: 'lessonsLeft'; rest: number};

/** What follows when a parent asks for the final test of a course. */
export function levelTestAnswer({isDone, isLocked, isOpen, total, finished, ratio}: Facts): Answer {
  if (isDone) return {is: 'result'};
  if (isLocked) return {is: 'locked'};
  if (isOpen) return {is: 'test'};
  const minLimit = Math.ceil(total * ratio);
  if (finished < minLimit) return {is: 'tooFew', minLimit};
  return finished < total ? {is: 'lessonsLeft', rest: total - finished} : {is: 'test'};
}

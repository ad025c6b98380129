import type {TestSummary} from '@/models/test/testRecords';

/** Both exercises of an Enlighten lesson, with what has to be done for each. */
const PARTS = {
  preview: ['video', 'word', 'speaking'],
  review: ['vocabulary', 'reading'],
} as const;

/** The stars that an exercise has earned, up to three. None before all its parts are done. */
export function exerciseStars(exercise: keyof typeof PARTS, summary: TestSummary = {}) {
  const {overall = 0} = summary;
  if (overall <= 0 || !PARTS[exercise].every(part => summary[part])) return 0;
  if (overall > 66) return 3;
  return overall > 33 ? 2 : 1;
}

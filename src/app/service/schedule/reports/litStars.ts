import type {StarCount} from '@/models/report/reportRecords';

/** How many stars a rating lights. A begun one counts; a missing rating lights none. */
export const litStars = (count?: StarCount | null) => Math.max(0, Math.ceil(Number(count) || 0));

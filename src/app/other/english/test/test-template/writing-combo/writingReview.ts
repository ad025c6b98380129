import type {TestRecord} from '@/models/test/testRecords';

/** What a teacher has said about a text. Stars alone come before the words do. */
export type WritingReview = Pick<
  TestRecord,
  'reviewText' | 'reviewImage' | 'reviewScore' | 'chatDisplayStatus' | 'chatModelEssay'
>;

export const reviewOf = (record?: TestRecord): WritingReview | undefined =>
  record?.reviewText || record?.reviewImage ? record : undefined;

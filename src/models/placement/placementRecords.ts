import type {ComboTest} from '../test/testRecords';

/** Questions of the English placement test that are asked and answered together. */
export type PlacementTestSet = {
  id: number;
  /** Some sets are opened with a word of praise. */
  flag?: string;
  tests: ComboTest;
};

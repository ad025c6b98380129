import type {View} from 'react-native';

type CoverOptions = {
  /** What stands among the covered, when it is not the view itself. */
  layer?: View | null;
  /** The focus comes in wherever it was, not only from what is covered. */
  takesFocus?: boolean;
};

/**
 * Keeps keyboard and focus from what lies below a view in the same parent. Returns the way back, which also gives the
 * focus back.
 */
export type Cover = (view: View, options?: CoverOptions) => () => void;

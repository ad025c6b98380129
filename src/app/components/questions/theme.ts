import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {toSceneScale} from '../style/createStyle';

/** The measures that English tests share, in design units. */
export const theme = {
  pageWidth: 375,
  /** The same in units of the screen. */
  pageWidthScale: toSceneScale(375),
  /** Of the buttons that float over the foot, without the phone's own bar. */
  footerHeight: 68,
  buttonDisabledColor: '#D6F5FF',
  buttonDisabledTitleColor: '#A4E9FF',
  /** Behind pictures. */
  imageBackgroundColor: '#F4FCFF',
} as const;

/** What every question keeps free at its end, in units of the screen. */
export const useFooterHeight = () => toSceneScale(theme.footerHeight) + useSafeAreaInsets().bottom;

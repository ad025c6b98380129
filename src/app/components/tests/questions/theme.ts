import {useWindowDimensions} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {createViewStyle, sceneScale, toSceneScale} from '../../kit/style/createStyle';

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

const LOW = toSceneScale(600);

/** Whether a question and its answers have no room for more than themselves, as on tablets. */
export const useIsLow = () => useWindowDimensions().height < LOW;

/** As high as the window must be for pictures in their full size, and how fast they shrink below that. */
const ROOMY = 747;
const SHRINKING = 500;

/** How large things are, at most 1 and at least `least`: in low windows they leave room for what is to be chosen. */
function useLowScale(least: number) {
  const height = useWindowDimensions().height / sceneScale;
  return Math.max(least, Math.min(1, 1 - (ROOMY - height) / SHRINKING));
}
export const usePictureScale = () => useLowScale(0.4);
/** Pictures to choose from must not shrink to the size of the button on them. */
export const useChoiceScale = () => useLowScale(0.6);

/** The free room above the answers. In low windows it goes first. */
export function useRoomAbove(height: number) {
  const scale = useLowScale(0.4);
  return createViewStyle({marginTop: Math.max(16, height * (2 * scale - 1))});
}

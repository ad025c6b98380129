import {useWindowDimensions} from 'react-native';
import {toSceneScale} from '@/app/components/kit/style/createStyle';

const WIDTH = 375;

/** What the tab shows stands in one column, also on a tablet held sideways. */
export const column = {alignSelf: 'center', width: '100%', maxWidth: WIDTH} as const;

/** How far the column is from the window's edge. */
export const useColumnEdge = () => Math.max(0, (useWindowDimensions().width - toSceneScale(WIDTH)) / 2);

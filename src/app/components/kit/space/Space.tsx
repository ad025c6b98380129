import {View} from 'react-native';
import {toSceneScale} from '../style/createStyle';

/** A gap, in units of the design. */
export const Space = ({height}: {height: number}) => <View style={{height: toSceneScale(height)}} />;

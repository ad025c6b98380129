import type {StyleProp, ViewStyle} from 'react-native';

/** The picture of the classroom's engine on iPhones. Elsewhere the engine shows itself. */
export type CocosViewProps = {hidden: boolean; style?: StyleProp<ViewStyle>};

import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '../style/createStyle';

/** Three quarters of a phone's width, so that the neighbours look in from the sides. */
export const TEST_CARD_WIDTH = 281.25;

/** The large white card on which the home page of a test says what there is to do. */
export const TestCard = ({style, children}: {style?: StyleProp<ViewStyle>; children?: ReactNode}) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = createStyle({
  card: {
    alignItems: 'center',
    width: TEST_CARD_WIDTH,
    minHeight: 392,
    padding: 12,
    borderRadius: 24,
    backgroundColor: '#fff',
    boxShadow: '0 4px 14px rgba(58, 53, 86, 0.08)',
  },
});

import type {ReactNode} from 'react';
import {ScrollView, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '../../style/createStyle';
import {useFooterHeight} from '../theme';

type Props = {
  /** Stays while the answers scroll. A window that is wider than high has no room for that: there it scrolls too. */
  head?: ReactNode;
  /** Of what scrolls; it is at least as high as the room that it has. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What stands under the instruction of a question. It keeps clear of the buttons at the foot of the page. */
export function QuestionBody({head, style, children}: Props) {
  const {width, height} = useWindowDimensions();
  const paddingBottom = useFooterHeight();
  const isLow = height < width;
  return (
    <>
      {!isLow && head}
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={[styles.content, {paddingBottom}]}>
        {isLow && head}
        <View style={[styles.body, style]}>{children}</View>
      </ScrollView>
    </>
  );
}

const styles = createStyle({
  scroller: {flex: 1},
  content: {flexGrow: 1},
  body: {flexGrow: 1},
});

import type {ReactNode} from 'react';
import {ScrollView, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle, toSceneScale} from '../../style/createStyle';
import {useFooterHeight} from '../theme';

const LOW = toSceneScale(600);

type Props = {
  /** Stays while the answers scroll. In a low window, as on tablets, there is no room for that: there it scrolls too. */
  head?: ReactNode;
  /** Of what scrolls; it is at least as high as the room that it has. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What stands under the instruction of a question. It keeps clear of the buttons at the foot of the page. */
export function QuestionBody({head, style, children}: Props) {
  const {height} = useWindowDimensions();
  const paddingBottom = useFooterHeight();
  const isLow = height < LOW;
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

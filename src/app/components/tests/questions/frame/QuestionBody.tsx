import {useState, type ReactNode} from 'react';
import {ScrollView, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle, toSceneScale} from '../../../kit/style/createStyle';
import {useFooterHeight, useIsLow} from '../theme';

/** For the bars at both ends and the first answers. */
const REST = toSceneScale(300);

type Props = {
  /** Stays while the answers scroll. Where it leaves no room for them, as a long text or on tablets, it scrolls too. */
  head?: ReactNode;
  /** Of what scrolls; it is at least as high as the room that it has. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What stands under the instruction of a question. It keeps clear of the buttons at the foot of the page. */
export function QuestionBody({head, style, children}: Props) {
  const {height} = useWindowDimensions();
  const paddingBottom = useFooterHeight();
  const [headHeight, setHeadHeight] = useState(0);
  const isLow = useIsLow() || headHeight > height - REST;
  return (
    <>
      {!isLow && <View onLayout={({nativeEvent}) => setHeadHeight(nativeEvent.layout.height)}>{head}</View>}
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

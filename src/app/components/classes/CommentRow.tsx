import type {ComponentProps} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {Avatar} from '../family/avatar/Avatar';
import {Stars} from '../kit/stars/Stars';
import {createStyle} from '../kit/style/createStyle';
import {I18nText} from '../kit/text/I18nText';
import {Text} from '../kit/text/Text';
import {theme} from '../kit/theme/theme';

type Props = {
  author: Pick<ComponentProps<typeof Avatar>, 'avatarUri' | 'gender' | 'isTeacher'> & {name: string};
  /** Out of five. */
  stars?: number;
  text?: string | null;
  date?: string;
  style?: StyleProp<ViewStyle>;
};

/** What a parent says of a class, or a teacher of a child. */
export const CommentRow = ({author: {name, ...face}, stars, text, date, style}: Props) => (
  <View style={style}>
    <View style={styles.heading}>
      <Avatar {...face} imageStyle={styles.face} />
      <I18nText isBold numberOfLines={1} style={styles.name}>
        {name}
      </I18nText>
      {stars !== undefined && <Stars number={stars} />}
    </View>
    {text ? <I18nText style={styles.text}>{text}</I18nText> : null}
    {date ? <Text style={styles.date}>{date}</Text> : null}
  </View>
);

const styles = createStyle({
  heading: {flexDirection: 'row', alignItems: 'center', gap: 8},
  face: {width: 32, height: 32, borderRadius: 16},
  name: {flex: 1, fontSize: 14, lineHeight: 22, color: theme.text_color_strong},
  text: {marginTop: 8, fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
  date: {marginTop: 4, fontSize: 12, lineHeight: 18, color: theme.text_color_weak},
});

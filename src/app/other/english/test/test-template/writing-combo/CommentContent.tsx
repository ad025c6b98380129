import ChevronDown from 'lucide-react-native/icons/chevron-down';
import {useEffect, useState} from 'react';
import {Animated, View} from 'react-native';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {nativeDriver} from '@/app/components/kit/overlay/useEntrance';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {autoFont, GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {useText} from '@/localization/catalogue';

enum PassageType {
  None = -1,
  /** The child's own text, revised. */
  Modify = 0,
  /** The model essay. */
  Reference = 1,
}

type ButtonProps = {title: string; isOpen: boolean; onPress: () => void};

function PassageButton({title, isOpen, onPress}: ButtonProps) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(turn, {toValue: isOpen ? 1 : 0, duration: 200, ...nativeDriver}).start();
  }, [turn, isOpen]);
  const rotate = turn.interpolate({inputRange: [0, 1], outputRange: ['0deg', '180deg']});
  return (
    <TouchableOpacity aria-expanded={isOpen} style={styles.button} onPress={onPress}>
      <Text style={[styles.buttonTitle, autoFont(true)]}>{title}</Text>
      <Animated.View style={{transform: [{rotate}]}}>
        <LineIcon icon={ChevronDown} size={16} thickness={2.5} color={theme.brandPrimary} />
      </Animated.View>
    </TouchableOpacity>
  );
}

type Props = {
  /** Either may be empty. */
  modifyPassage: string;
  referencedPassage: string;
  onToggle: () => void;
};

/** Other ways to write the text, one at a time. */
export function CommentContent({modifyPassage, referencedPassage, onToggle}: Props) {
  const {test} = useText();
  const [open, setOpen] = useState(PassageType.None);
  const passages = [
    {type: PassageType.Modify, title: test.passageButton1, passage: modifyPassage, tip: test.passageTips1},
    {type: PassageType.Reference, title: test.passageButton2, passage: referencedPassage, tip: test.passageTips2},
  ].filter(({passage}) => passage);
  const shown = passages.find(({type}) => type === open);
  if (passages.length === 0) return null;
  return (
    <>
      <View style={[styles.line, styles.firstLine]} />
      <View style={styles.buttons}>
        {passages.map(({type, title}) => (
          <PassageButton
            key={type}
            title={title}
            isOpen={type === open}
            onPress={() => {
              setOpen(type === open ? PassageType.None : type);
              onToggle();
            }}
          />
        ))}
      </View>
      {shown && (
        <>
          <Text style={styles.passage}>{shown.passage}</Text>
          <View style={[styles.line, styles.secondLine]} />
          <Text style={styles.tip}>{shown.tip}</Text>
        </>
      )}
    </>
  );
}

const styles = createStyle({
  line: {height: 1, backgroundColor: '#EBEDF1'},
  firstLine: {marginTop: 16},
  secondLine: {marginVertical: 12},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 24},
  button: {flexDirection: 'row', alignItems: 'center', gap: 4, height: 44},
  buttonTitle: {fontSize: 14, lineHeight: 20, color: theme.brandPrimary},
  passage: {...GothamFont.normal, fontSize: 14, lineHeight: 21, color: theme.text_color_medium},
  tip: {fontSize: 12, lineHeight: 18, color: theme.text_color_disabled},
});

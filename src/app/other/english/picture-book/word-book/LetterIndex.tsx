import {ScrollView} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';

type ItemProps = {letter: number; isActive: boolean; onPress: () => void};

function LetterIndexItem({letter, isActive, onPress}: ItemProps) {
  const name = String.fromCodePoint(letter);
  // A large W is wider than its place.
  const isW = name.toLowerCase() === 'w';
  return (
    <TouchableOpacity aria-selected={isActive} style={styles.item} onPress={onPress}>
      <Text style={[styles.letter, isW && styles.raised, isActive && styles.active]}>
        {isW ? 'w' : name.toUpperCase()}
      </Text>
    </TouchableOpacity>
  );
}

type Props = {
  /** Their character codes. */
  letters: readonly number[];
  active: number;
  onChange: (letter: number) => void;
};

/** Stands at the right edge of a word list, and scrolls on a low screen. */
export const LetterIndex = ({letters, active, onChange}: Props) => (
  <ScrollView showsVerticalScrollIndicator={false} style={styles.index} contentContainerStyle={styles.letters}>
    {letters.map(letter => (
      <LetterIndexItem key={letter} letter={letter} isActive={letter === active} onPress={() => onChange(letter)} />
    ))}
  </ScrollView>
);

const styles = createStyle({
  index: {position: 'absolute', top: 0, right: 8, bottom: 0, zIndex: 1, width: 26},
  letters: {justifyContent: 'center', gap: 2, flexGrow: 1},
  item: {ext: ['center'], height: 18},
  letter: {...GothamFont.bold, fontSize: 13, lineHeight: 18, color: '#BBBBBB'},
  raised: {top: -1},
  active: {color: theme.brandPrimary},
});

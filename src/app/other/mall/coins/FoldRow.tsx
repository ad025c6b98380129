import ChevronDown from 'lucide-react-native/icons/chevron-down';
import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';

type Props = {
  /** Stands in the row, which opens and closes at a tap. */
  head: ReactNode;
  children: ReactNode;
};

/** A row with more below it for those who ask. */
export function FoldRow({head, children}: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <TouchableOpacity aria-expanded={isOpen} style={styles.head} onPress={() => setOpen(!isOpen)}>
        {head}
        <LineIcon icon={ChevronDown} size={20} color={theme.text_color_weak} style={isOpen && styles.turned} />
      </TouchableOpacity>
      {isOpen && children}
    </View>
  );
}

const styles = createStyle({
  head: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingHorizontal: 16},
  turned: {transform: [{rotate: '180deg'}]},
});

import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {StyleProp, ViewStyle} from 'react-native';
import {useText} from '@/localization/catalogue';
import {createStyle, sceneScale} from '../style/createStyle';
import {RoundIconButton} from './RoundIconButton';

type Props = {
  direction: 'left' | 'right';
  size?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

const INSET = 16;

/** Turns a page of a book held sideways, from a lower corner of the screen. */
export function PageArrow({direction, size = 40, style, onPress}: Props) {
  const text = useText();
  const {left, right} = useSafeAreaInsets();
  const isNext = direction === 'right';
  return (
    <RoundIconButton
      icon={isNext ? ChevronRight : ChevronLeft}
      tone={isNext ? 'next' : 'player'}
      size={size}
      label={isNext ? text.test.nextPage : text.test.previousPage}
      style={[styles.arrow, isNext ? {right: right + INSET * sceneScale} : {left: left + INSET * sceneScale}, style]}
      onPress={onPress}
    />
  );
}

const styles = createStyle({arrow: {position: 'absolute', bottom: INSET}});

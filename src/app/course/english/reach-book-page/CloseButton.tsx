import X from 'lucide-react-native/icons/x';
import type {StyleProp, ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {signName} from '@/app/components/kit/icon/signNames';
import {RoundSign} from '@/app/components/kit/round-sign/RoundSign';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';

export function CloseButton({style}: {style?: StyleProp<ViewStyle>}) {
  const {goBack} = usePageNavigation();
  const {left} = useSafeAreaInsets();
  return (
    <RoundSign
      icon={X}
      label={signName('close')}
      style={[styles.button, {marginLeft: left}, style]}
      onPress={() => goBack()}
    />
  );
}

// Above the layer that shows while the files come in.
const styles = createStyle({button: {position: 'absolute', top: 17, left: 21, zIndex: 30, elevation: 3}}, hSceneScale);

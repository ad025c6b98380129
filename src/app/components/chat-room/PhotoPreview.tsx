import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {chain} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {OverlayFrame} from '../kit/overlay/OverlayFrame';
import {showOverlay} from '../kit/overlay/showOverlay';
import {useBackToClose} from '../kit/overlay/useBackToClose';
import {createStyle} from '../kit/style/createStyle';
import {Text} from '../kit/text/Text';
import {theme} from '../kit/theme/theme';
import {TouchableOpacity} from '../kit/touchable-opacity/TouchableOpacity';

type Props = {uri: string; onConfirm: () => void; onHide: () => void};

function PhotoPreviewView({uri, onConfirm, onHide}: Props) {
  const {top, bottom} = useSafeAreaInsets();
  useBackToClose(onHide, {});
  const confirm = () => {
    onHide();
    onConfirm();
  };
  return (
    <OverlayFrame name={chain.message.imageType} style={[styles.screen, {paddingTop: top, paddingBottom: bottom}]}>
      <Picture source={{uri}} style={styles.photo} />
      <View style={styles.foot}>
        <TouchableOpacity style={styles.cancel} onPress={onHide}>
          <Text style={styles.cancelText}>取消</Text>
        </TouchableOpacity>
        <TouchableOpacity style={styles.confirm} onPress={confirm}>
          <Text style={styles.confirmText}>确定</Text>
        </TouchableOpacity>
      </View>
    </OverlayFrame>
  );
}

/** Shows a photo before it is sent. */
export const PhotoPreview = {
  show: (uri: string, onConfirm: () => void) =>
    showOverlay(remove => <PhotoPreviewView uri={uri} onConfirm={onConfirm} onHide={remove} />),
};

const styles = createStyle({
  screen: {backgroundColor: theme.text_color_strong},
  photo: {flex: 1, width: '100%'},
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingHorizontal: 20,
  },
  cancel: {justifyContent: 'center', minWidth: 44, height: 44},
  cancelText: {fontSize: 16, lineHeight: 24, color: theme.text_color_inverse},
  confirm: {ext: ['center'], width: 88, height: 44, borderRadius: 22, backgroundColor: theme.brandPrimary},
  confirmText: {fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: theme.text_color_inverse},
});

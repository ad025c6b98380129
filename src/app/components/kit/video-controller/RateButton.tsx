import {useEffect, useRef} from 'react';
import {useText} from '@/localization/catalogue';
import {mountOverlay, type Overlay} from '../overlay/overlays';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {autoFont} from '../theme/fonts';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';
import {RateMenu, VIDEO_RATES} from './RateMenu';

type Props = {rate: number; onOpen: () => void; onSelect: (rate: number) => void};

/** Names the speed of a video unless it is the usual one, and lets the parent choose another. */
export function RateButton({rate, onOpen, onSelect}: Props) {
  const text = useText();
  const menu = useRef<Overlay>(undefined);
  useEffect(() => () => menu.current?.destroy(), []);
  const open = () => {
    onOpen();
    menu.current?.destroy();
    const overlay = mountOverlay(<RateMenu rate={rate} onSelect={onSelect} onClose={() => overlay.destroy()} />);
    menu.current = overlay;
  };
  return (
    <TouchableOpacity style={styles.button} onPress={open}>
      <Text style={[styles.label, autoFont(true)]}>
        {rate === 1 ? text.video.rate : VIDEO_RATES.find(({value}) => value === rate)?.title}
      </Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  button: {ext: ['center'], minWidth: 44, minHeight: 44},
  label: {fontSize: 14, lineHeight: 22, color: 'white'},
});

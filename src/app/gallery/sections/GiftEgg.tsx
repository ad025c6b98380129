import {useState} from 'react';
import {GiftEggAnimation} from '@/app/components/kit/animate-jeweleggs/GiftEggAnimation';
import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {Sample} from '../Sample';

export function GiftEgg() {
  const [gifts, setGifts] = useState(0);
  return (
    <Sample title="GiftEggAnimation">
      <Button title="Gift egg" onPress={() => GiftEggAnimation.show(() => setGifts(count => count + 1))} />
      <Text style={styles.note}>{gifts} gifts opened</Text>
    </Sample>
  );
}

const styles = createStyle({note: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal}});

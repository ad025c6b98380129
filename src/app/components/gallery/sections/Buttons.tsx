import {useState} from 'react';
import coin from '@/art/badge/coin.svg';
import {Button} from '../../button/Button';
import {createStyle} from '../../style/createStyle';
import {Text} from '../../text/Text';
import {theme} from '../../theme/theme';
import {Sample} from '../Sample';

export function Buttons() {
  const [presses, setPresses] = useState(0);
  return (
    <>
      <Sample title="Button">
        <Button title="约课" onPress={() => setPresses(count => count + 1)} />
        <Button title="Book a class" icon={coin} iconLeft style={styles.round} />
        <Button title="Book a class" disabled />
        <Text style={styles.note}>Pressed {presses} times</Text>
      </Sample>
    </>
  );
}

const styles = createStyle({
  round: {borderRadius: 24, backgroundColor: theme.coral},
  note: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
});

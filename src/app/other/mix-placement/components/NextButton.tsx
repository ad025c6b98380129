import {View} from 'react-native';
import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';

type Props = {title: string; onPress: () => void; isHidden?: boolean};

/** The button at the foot of a placement page that leads to the next one. */
export const NextButton = ({title, onPress, isHidden = false}: Props) => (
  <View style={[styles.footer, isHidden && styles.hidden]} aria-hidden={isHidden}>
    <Button isRound title={title} style={styles.button} onPress={onPress} />
  </View>
);

const styles = createStyle({
  footer: {alignItems: 'center', marginTop: 'auto', paddingTop: 16, paddingBottom: 20},
  hidden: {opacity: 0, pointerEvents: 'none'},
  button: {width: 295},
});

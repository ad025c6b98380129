import {View} from 'react-native';
import reading from '@/art/mascot/reading.svg';
import {Picture} from '@/platform/Picture';
import {BasePage} from '../../base-page/BasePage';
import {Button} from '../../button/Button';
import {createStyle, hSceneScale} from '../../style/createStyle';
import {Toast} from '../../toast/Toast';

/** A page that is read with the phone held sideways, as picture books are. */
export const Sideways = () => (
  <BasePage showContent direction="landscape" navBarProps={{title: 'Good morning, Pip!'}}>
    <View style={styles.page}>
      <Picture source={reading} style={styles.picture} />
      <Button title="Read to me" style={styles.button} onPress={() => Toast.show('Good morning, Pip!')} />
    </View>
  </BasePage>
);

const styles = createStyle(
  {
    page: {ext: ['center'], flex: 1, flexDirection: 'row', gap: 48},
    picture: {width: 240, height: 240},
    button: {width: 200},
  },
  hSceneScale,
);

import {View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Button} from '@/app/components/kit/button/Button';
import {CloseButton} from '@/app/components/kit/close-button/CloseButton';
import {Stage} from '@/app/components/kit/stage/Stage';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import reading from '@/art/mascot/reading.svg';
import {Picture} from '@/platform/Picture';

/** A page that is read with the phone held sideways, as picture books are. */
export const Sideways = () => (
  <Stage>
    <BasePage hideNavBar closeButton={<CloseButton />} showContent direction="landscape">
      <View style={styles.page}>
        <Picture source={reading} style={styles.picture} />
        <Button title="Read to me" style={styles.button} onPress={() => Toast.show('Good morning, Pip!')} />
      </View>
    </BasePage>
  </Stage>
);

const styles = createStyle(
  {
    page: {ext: ['center'], flex: 1, flexDirection: 'row', gap: 48},
    picture: {width: 240, height: 240},
    button: {width: 200},
  },
  hSceneScale,
);

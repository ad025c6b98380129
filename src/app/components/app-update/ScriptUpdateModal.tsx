import {useText} from '@/localization/catalogue';
import {scriptUpdates} from '@/platform/scriptUpdates';
import {Button} from '../kit/button/Button';
import {createStyle} from '../kit/style/createStyle';
import {Text} from '../kit/text/Text';
import {theme} from '../kit/theme/theme';
import {UpdateModalFrame} from './UpdateModalFrame';

/** Offers a restart into the script that has just been installed. */
export function ScriptUpdateModal({onHidden}: {onHidden: () => void}) {
  const {updateApp} = useText();
  return (
    <UpdateModalFrame dismissOnTouchOutside onBack={close => close()} onHidden={onHidden}>
      {() => (
        <>
          <Text style={styles.content}>{updateApp.hotUpdate}</Text>
          <Button title={updateApp.updateNow} style={styles.button} onPress={scriptUpdates.restart} />
        </>
      )}
    </UpdateModalFrame>
  );
}

const styles = createStyle({
  content: {marginTop: 12, fontSize: 16, lineHeight: 24, color: theme.text_color_normal},
  button: {alignSelf: 'center', width: 200, height: 40, marginTop: 24, borderRadius: 20},
});

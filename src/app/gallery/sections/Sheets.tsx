import {useState} from 'react';
import {View} from 'react-native';
import {useText} from '@/localization/catalogue';
import {mountOverlay} from '@/app/components/kit/overlay/overlays';
import {ActionSheet} from '@/app/components/kit/action-sheet/ActionSheet';
import {BottomAlert} from '@/app/components/kit/bottom-alert/BottomAlert';
import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import {Sample} from '../Sample';

function Sheet({onGone}: {onGone: () => void}) {
  const text = useText();
  const [isClosing, setClosing] = useState(false);
  return (
    <ActionSheet
      name={text.common.unitReview}
      visible
      toggleVisible={isClosing}
      onCloseEvent={onGone}
      onMaskPress={() => setClosing(true)}
      renderHeaderLeftView={() => <Text style={styles.name}>{text.common.unitReview}</Text>}>
      <View style={styles.content}>
        <Text style={styles.text}>{text.common.muteTips}</Text>
        <Button title={text.common.gotIt} onPress={() => setClosing(true)} />
      </View>
    </ActionSheet>
  );
}

export function Sheets() {
  const text = useText();
  const options = [text.common.takePhoto, text.common.choosePhoto].map(name => ({
    text: name,
    onPress: () => Toast.show(name),
  }));
  const open = () => {
    const sheet = mountOverlay(<Sheet onGone={() => sheet.destroy()} />);
  };
  return (
    <Sample title="ActionSheet, BottomAlert">
      <Button title="Sheet" onPress={open} />
      <Button title="Choices" onPress={() => BottomAlert.show({options})} />
      <Button title="Many choices" onPress={() => BottomAlert.show({options: Array(8).fill(options).flat()})} />
      <Button title="Choices with a title" onPress={() => BottomAlert.show({options, title: text.common.muteTips})} />
    </Sample>
  );
}

const styles = createStyle({
  name: {fontSize: 16, lineHeight: 32, fontWeight: 'bold', color: theme.text_color_inverse},
  content: {gap: 24, padding: 20},
  text: {fontSize: 16, lineHeight: 24, color: theme.text_color_normal},
});

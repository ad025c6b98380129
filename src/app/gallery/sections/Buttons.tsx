import Copy from 'lucide-react-native/icons/copy';
import {useState} from 'react';
import {View} from 'react-native';
import {Button} from '@/app/components/kit/button/Button';
import {RowButton} from '@/app/components/kit/row-button/RowButton';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import coin from '@/art/badge/coin.svg';
import {useText} from '@/localization/catalogue';
import {Sample} from '../Sample';

export function Buttons() {
  const text = useText();
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(count => count + 1);
  return (
    <>
      <Sample title="Button">
        <View style={styles.row}>
          <Button isRound title={text.common.confirm} style={styles.half} onPress={press} />
          <Button isRound kind="now" title={text.lessonStatus.book} style={styles.half} onPress={press} />
        </View>
        <View style={styles.row}>
          <Button isRound kind="outlined" title={text.common.review} style={styles.half} onPress={press} />
          <Button isRound kind="quiet" title={text.common.cancel} style={styles.half} onPress={press} />
        </View>
        <View style={styles.row}>
          <Button isRound disabled title={text.common.confirm} style={styles.half} onPress={press} />
          <Button isRound isWaiting kind="now" title={text.lessonStatus.book} style={styles.half} onPress={press} />
        </View>
        <Button title={text.common.save} icon={coin} iconLeft onPress={press} />
        <Button title={`${text.classroom.enter}: ${text.common.muteTips}`} onPress={press} />
      </Sample>
      <Sample title="RowButton" style={styles.wrap}>
        <RowButton title={text.lessonStatus.book} onPress={press} />
        <RowButton isWaiting title={text.lessonStatus.book} onPress={press} />
        <RowButton kind="booked" title={text.lessonStatus.booked} onPress={press} />
        <RowButton kind="go" title={text.common.confirm} onPress={press} />
        <RowButton kind="sky" title={text.common.confirm} onPress={press} />
        <RowButton kind="off" title={text.classroom.enter} onPress={press} />
        <RowButton kind="added" title="已添加" />
        <RowButton kind="tool" icon={Copy} title="Copy" onPress={press} />
      </Sample>
      <Text style={styles.note}>Pressed {presses} times</Text>
    </>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', gap: 8},
  wrap: {flexDirection: 'row', flexWrap: 'wrap'},
  half: {flex: 1},
  note: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
});

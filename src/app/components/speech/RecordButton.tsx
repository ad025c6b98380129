import record from '@/art/test-engine/record.svg';
import {Picture} from '@/platform/Picture';
import {signName} from '../icon/signNames';
import {createStyle} from '../style/createStyle';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

type Props = {onPress: () => void; disabled?: boolean};

export const RecordButton = ({onPress, disabled}: Props) => (
  <TouchableOpacity
    aria-label={signName('record')}
    disabled={disabled}
    style={disabled && styles.disabled}
    onPress={onPress}>
    <Picture source={record} style={styles.picture} />
  </TouchableOpacity>
);

const styles = createStyle({disabled: {opacity: 0.61}, picture: {width: 80, height: 80}});

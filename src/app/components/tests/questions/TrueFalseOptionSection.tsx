import {useState} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import labelFalse from '@/art/test-engine/label-false.svg';
import labelTrue from '@/art/test-engine/label-true.svg';
import type {TrueFalseAnswer} from '@/models/test/testRecords';
import {createStyle} from '../../kit/style/createStyle';
import {optionStatusRule, type OptionsState} from './options/optionStatus';
import {TrueFalseOption} from './options/TrueFalseOption';

type Props = Omit<OptionsState, 'staysPlain'> & {
  options: readonly TrueFalseAnswer[];
  onSelectEvent: (label: string) => void;
  style?: StyleProp<ViewStyle>;
  optionStyle?: StyleProp<ViewStyle>;
  hideIcon?: boolean;
};

/** The labels to judge a statement by, side by side. */
export function TrueFalseOptionSection({options, onSelectEvent, style, optionStyle, hideIcon, ...state}: Props) {
  const {answerInfo} = state;
  const [selected, setSelected] = useState(answerInfo?.value);
  const {statusOf, isChosen, disabled} = optionStatusRule(state, answerInfo?.value, selected);
  const choose = (label: string) => {
    setSelected(label);
    onSelectEvent(label);
  };
  return (
    <View role="radiogroup" style={[styles.row, style]}>
      {options.map(({value, correct}, index) => (
        <View key={index} style={[styles.share, index % 2 === 1 && styles.right]}>
          <TrueFalseOption
            content={value}
            icon={index ? labelFalse : labelTrue}
            hideIcon={hideIcon}
            status={statusOf({key: value, correct})}
            isChosen={isChosen(value)}
            disabled={disabled}
            onPress={choose}
            style={optionStyle}
          />
        </View>
      ))}
    </View>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', gap: 8, marginLeft: 24, marginRight: 30},
  share: {flexDirection: 'row', flex: 1},
  right: {justifyContent: 'flex-end'},
});

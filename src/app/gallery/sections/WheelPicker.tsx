import {useState} from 'react';
import {Button} from '@/app/components/kit/button/Button';
import {Picker, type PickerValue} from '@/app/components/kit/picker/Picker';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {makeBirthdayData} from '@/utils/birthdays';
import {Sample} from '../Sample';

const grades = ['幼儿园', '一年级', '二年级', '三年级', '四年级', '五年级', '六年级'].map((label, value) => ({
  label,
  value,
}));

export function WheelPicker() {
  const [birthday, setBirthday] = useState<PickerValue[]>([2020, 2, 29]);
  const [grade, setGrade] = useState<PickerValue[]>([2]);
  return (
    <Sample title="Picker">
      <Button
        title="Birthday"
        onPress={() =>
          Picker.show({pickerData: makeBirthdayData(), defaultValue: birthday, onPickerConfirm: setBirthday})
        }
      />
      <Button
        title="Grade"
        onPress={() => Picker.show({pickerData: grades, defaultValue: grade, onPickerConfirm: setGrade})}
      />
      <Text style={styles.note}>
        {birthday.join('-')}, {grades[Number(grade[0])].label}
      </Text>
    </Sample>
  );
}

const styles = createStyle({note: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal}});

import {useState} from 'react';
import {View} from 'react-native';
import {SubjectSelect, type SubjectOption} from '@/app/components/family/SubjectSelect';
import {DropdownSelect} from '@/app/components/kit/dropdown/DropdownSelect';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {APP_IDS} from '@/constants/subjects';
import {Sample} from '../Sample';

const levels = Array.from({length: 14}, (_, index) => ({
  id: index + 1,
  title: `Level ${index + 1}`,
  short: `L${index + 1}`,
}));
const subjects: SubjectOption[] = [
  {id: APP_IDS.ALL, name: 'app.all'},
  {id: APP_IDS.ENGLISH, name: 'app.tarvo'},
  {id: APP_IDS.ART, name: 'app.art'},
  {id: APP_IDS.PIANO, name: 'app.piano'},
  {id: APP_IDS.MATH_K12, name: 'app.mathK12'},
];

export function Dropdowns() {
  const [level, setLevel] = useState(2);
  const [subject, setSubject] = useState(APP_IDS.ENGLISH);
  return (
    <>
      <Sample title="Up to three, many, one" style={styles.row}>
        <DropdownSelect list={levels.slice(0, 3)} value={level} onChange={setLevel} isFontEn />
        <DropdownSelect
          list={levels}
          value={level}
          onChange={setLevel}
          activeTitleKey="short"
          isFontEn
          dropDownSectionStyle={styles.tall}
        />
        <DropdownSelect list={levels.slice(0, 1)} isFontEn />
      </Sample>
      <Sample title="Pills" style={styles.row}>
        <DropdownSelect
          list={levels.slice(0, 6)}
          value={level}
          onChange={setLevel}
          activeTitleKey="short"
          pills={{width: 86, height: 38}}
          listWidth={toSceneScale(327)}
        />
        <DropdownSelect
          list={levels.slice(0, 4)}
          value={level}
          onChange={setLevel}
          motion="bubble"
          pills={{width: 131, height: 42}}
          listWidth={toSceneScale(327)}
        />
      </Sample>
      <Sample title="Subjects: of the child, of the caller" style={styles.row}>
        <SubjectSelect appId={subject} onChange={setSubject} />
        <SubjectSelect appId={subject} onChange={setSubject} data={subjects} />
      </Sample>
      <View>
        <Text style={styles.note}>
          Level {level}, subject {subject}
        </Text>
      </View>
    </>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  tall: {maxHeight: 400},
  note: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
});

import {useMemo} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {APP_IDS} from '@/constants/subjects';
import type {TextKey} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {appVisibleModel} from '@/models/subject/appVisibleModel';
import {getSubjects} from '@/utils/subjects';
import {DropdownSelect} from '../kit/dropdown/DropdownSelect';
import {createStyle} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';

export type SubjectOption = {id: APP_IDS; name: TextKey};

type Rules = {
  /** Puts "all subjects" first. */
  hasAllSubject?: boolean;
  /** Leaves out subjects that have nothing to view. */
  checkCanViewed?: boolean;
  /** English stays, whatever is hidden. */
  hideSubjectIds?: readonly APP_IDS[];
};

type Props = Rules & {
  appId?: APP_IDS;
  onChange?: (appId: APP_IDS) => void;
  /** A list of the caller's own. */
  data?: readonly SubjectOption[];
  style?: StyleProp<ViewStyle>;
  dropDownSectionStyle?: StyleProp<ViewStyle>;
};

/** The subjects to choose from: those that the region offers and the child may see. */
export function subjectOptions(
  visible: readonly APP_IDS[],
  {hasAllSubject = true, checkCanViewed = true, hideSubjectIds = []}: Rules = {},
): SubjectOption[] {
  const subjects = getSubjects().filter(({id, canViewed}) => visible.includes(id) && (canViewed || !checkCanViewed));
  const all: SubjectOption[] = hasAllSubject ? [{id: APP_IDS.ALL, name: 'app.all'}] : [];
  return [...all, ...subjects.map(({id, name}) => ({id, name}))].filter(
    ({id}) => id === APP_IDS.ENGLISH || !hideSubjectIds.includes(id),
  );
}

/** Chooses one of the child's subjects. */
export function SubjectSelect({
  appId,
  onChange,
  data,
  hasAllSubject,
  checkCanViewed,
  hideSubjectIds,
  style,
  dropDownSectionStyle,
}: Props) {
  const visible = useModel(appVisibleModel);
  const options = useMemo(
    () => data ?? subjectOptions(visible, {hasAllSubject, checkCanViewed, hideSubjectIds}),
    [data, visible, hasAllSubject, checkCanViewed, hideSubjectIds],
  );
  return (
    <DropdownSelect
      list={options}
      value={appId}
      onChange={onChange}
      titleKey="name"
      valueKey="id"
      translate
      isArrowFill
      optionTextStyle={styles.title}
      iconStyle={styles.arrow}
      style={style}
      dropDownSectionStyle={dropDownSectionStyle}
    />
  );
}

const styles = createStyle({title: {color: theme.text_color_medium, letterSpacing: -0.5}, arrow: {marginLeft: 4}});

import {Picker} from '@/app/components/kit/picker/Picker';
import {chain} from '@/localization/catalogue';
import {makeBirthdayData} from '@/utils/birthdays';
import {isKnownBirthday} from '@/utils/dates';

/** Year, month and day of a profile's birthday; nothing when it is unknown. */
export const toBirthDate = (birthday?: string) =>
  isKnownBirthday(birthday) ? birthday.split('-').map(Number) : undefined;

export const formatBirthDate = (date: number[] = []) => date.map(part => String(part).padStart(2, '0')).join('-');

/** Where the wheels start for a child whose birthday is unknown. */
function usualBirthDate(years: {value: number}[]) {
  return [years[Math.ceil(years.length / 2)].value, 6, 6];
}

export function pickBirthDate(current: number[] | undefined, onPick: (date: number[]) => void) {
  const years = makeBirthdayData();
  return Picker.show({
    name: chain.profile.birthDate,
    pickerData: years,
    defaultValue: current ?? usualBirthDate(years),
    onPickerConfirm: values => onPick(values.map(Number)),
  });
}

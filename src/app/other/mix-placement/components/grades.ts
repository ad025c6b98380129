import {APP_IDS} from '@/constants/subjects';
import type {TextKey} from '@/localization/catalogue';
import {getAge} from '@/utils/dates';

type Grade = {id: number; /** In years. */ age: number; name: TextKey};

/** A child that is in no school yet has the first one. */
const GRADES: readonly Grade[] = [
  {id: 0, age: 0, name: 'placement.grade0'},
  {id: 1, age: 4, name: 'placement.grade1'},
  {id: 2, age: 5, name: 'placement.grade2'},
  {id: 3, age: 6, name: 'placement.grade3'},
  {id: 4, age: 7, name: 'placement.grade4'},
  {id: 5, age: 8, name: 'placement.grade5'},
  {id: 6, age: 9, name: 'placement.grade6'},
  {id: 7, age: 10, name: 'placement.grade7'},
  {id: 8, age: 11, name: 'placement.grade8'},
  {id: 9, age: 12, name: 'placement.grade9'},
];

const KINDERGARTEN_IDS: readonly number[] = [1, 2, 3];

export const NO_GRADE = -1;

/** Math at school has nothing for kindergartens. */
export const gradesOf = (appId: APP_IDS) =>
  appId === APP_IDS.MATH_K12 ? GRADES.filter(({id}) => !KINDERGARTEN_IDS.includes(id)) : GRADES;

/** The grade that children of this age usually attend. */
export function gradeByAge(birthday: string, grades: readonly Grade[] = GRADES) {
  const age = getAge(birthday);
  const last = grades[grades.length - 1];
  return age > last.age ? last.id : (grades.find(grade => grade.age === age) ?? grades[0]).id;
}

import {setCountryByStorage} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {getSubjectNameByAppId} from '@/utils/subjects';
import {subjectOptions} from './SubjectSelect';

const {ALL, ENGLISH, ART, MATH, ELOQUENCE, PIANO, MATH_K12, READ_SPECULATIVE, READ_TRAINING_CAMP} = APP_IDS;
const visible = [MATH_K12, ART, READ_TRAINING_CAMP, ENGLISH];

test.each([
  ['in their own order, without those that cannot be viewed', {}, [ALL, ENGLISH, ART, MATH_K12]],
  [
    'with those that cannot be viewed',
    {checkCanViewed: false, hasAllSubject: false},
    [ENGLISH, ART, MATH_K12, READ_TRAINING_CAMP],
  ],
  ['without the hidden ones, though English stays', {hideSubjectIds: [ENGLISH, ART]}, [ALL, ENGLISH, MATH_K12]],
  ['without the entry for all', {hideSubjectIds: [ALL]}, [ENGLISH, ART, MATH_K12]],
])('subjects are offered %s', (_, rules, ids) => {
  setCountryByStorage('CN');
  expect(subjectOptions(visible, rules).map(({id}) => id)).toEqual(ids);
});

test('a parent can choose each subject that is taught, but not the reading camp', () => {
  setCountryByStorage('CN');
  const taught = [ENGLISH, ART, MATH, ELOQUENCE, PIANO, MATH_K12, READ_SPECULATIVE];
  const options = subjectOptions([...taught, READ_TRAINING_CAMP], {hasAllSubject: false});
  expect(options.map(({id}) => id)).toEqual(taught);
});

test('a subject is named only where it is offered, but the two kinds of maths always', () => {
  setCountryByStorage('KR');
  expect(subjectOptions(visible).map(({id}) => id)).toEqual([ALL, ENGLISH]);
  expect(getSubjectNameByAppId(MATH_K12)).toBe('');
  expect([getSubjectNameByAppId(MATH, 0), getSubjectNameByAppId(MATH, 1)]).toEqual(['app.thinking', 'app.puzzle']);
});

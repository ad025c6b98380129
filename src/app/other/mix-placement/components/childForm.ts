import {GENDER_UNKNOWN} from '@/app/components/family/avatar/Avatar';
import {formatBirthDate, toBirthDate} from '@/app/components/family/child-form/birthDate';
import {faultOfLocalNickname} from '@/app/components/family/child-form/localNickname';
import {countryIsCn} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import type {TextKey} from '@/localization/catalogue';
import type {SurveyAnswers} from '@/models/placement/surveyModel';
import type {UserRecord} from '@/models/user/userModel';
import {validate} from '@/utils/validate';
import {gradeByAge, gradesOf, NO_GRADE} from './grades';

/** What a placement asks about a child. Unknown texts are empty. */
export type ChildForm = {localNickname: string; nickname: string; birthday: string; grade: number; gender: number};

export const EMPTY_FORM: ChildForm = {
  localNickname: '',
  nickname: '',
  birthday: '',
  grade: NO_GRADE,
  gender: GENDER_UNKNOWN,
};

const TAUGHT_IN_ENGLISH: readonly APP_IDS[] = [APP_IDS.ENGLISH, APP_IDS.READ_TRAINING_CAMP];

/** Abroad, only classes in Chinese ask for a Chinese name and a grade. */
export const asksLocalFields = (appId: APP_IDS) => !TAUGHT_IN_ENGLISH.includes(appId) || countryIsCn();

/** What the profile knows already. */
export function toChildForm(child: UserRecord, appId: APP_IDS): ChildForm {
  const birthday = formatBirthDate(toBirthDate(child.birthday));
  return {
    localNickname: child.localNickname ?? '',
    nickname: child.nickname ?? '',
    birthday,
    grade: birthday ? gradeByAge(birthday, gradesOf(appId)) : NO_GRADE,
    gender: child.gender ?? GENDER_UNKNOWN,
  };
}

/** The form as surveys send it. */
export const toAnswers = ({grade, ...child}: ChildForm): SurveyAnswers => ({...child, answer1: grade});

/** The first thing that keeps a form from being sent. */
export function faultOf({localNickname, nickname, birthday, grade, gender}: ChildForm, appId: APP_IDS): TextKey | '' {
  const localFault = asksLocalFields(appId) && faultOfLocalNickname(localNickname);
  if (localFault) return localFault;
  if (!nickname) return 'placement.profileNickname';
  const fault = validate('nickname', nickname);
  if (fault) return fault;
  if (!birthday) return 'placement.profileBirthday';
  if (countryIsCn() && grade === NO_GRADE) return 'placement.chooseGrade';
  return gender === GENDER_UNKNOWN ? 'placement.profileGender' : '';
}

import {GENDER_BOY} from '@/app/components/family/avatar/Avatar';
import {toBirthDate} from '@/app/components/family/child-form/birthDate';
import {faultOfLocalNickname} from '@/app/components/family/child-form/localNickname';
import type {TextKey} from '@/localization/catalogue';
import type {UserRecord} from '@/models/user/userModel';
import {validate} from '@/utils/validate';

/** `birthDate` is year, month and day; nothing when it is unknown. */
export type ProfileForm = {localNickname: string; nickname: string; birthDate?: number[]; gender: number};

export const toForm = ({localNickname = '', nickname = '', birthday, gender}: UserRecord): ProfileForm => ({
  localNickname,
  nickname,
  birthDate: toBirthDate(birthday),
  gender: gender || GENDER_BOY,
});

/** The first thing that keeps a profile from being saved. Families in Chinese regions also give a Chinese name. */
export function faultOf({localNickname, nickname, birthDate}: ProfileForm, isChinese: boolean): TextKey | '' {
  if (!nickname) return 'profile.nicknameNoError';
  return (
    validate('nickname', nickname) ||
    (isChinese && faultOfLocalNickname(localNickname)) ||
    (birthDate ? '' : 'profile.birthDateNoError')
  );
}

import {GENDER_BOY} from '@/app/components/avatar/Avatar';
import type {TextKey} from '@/localization/catalogue';
import type {UserRecord} from '@/models/user/userModel';
import {isKnownBirthday} from '@/utils/dates';
import {validate} from '@/utils/validate';

/** `birthDate` is year, month and day; nothing when it is unknown. */
export type ProfileForm = {localNickname: string; nickname: string; birthDate?: number[]; gender: number};

const MOST_CHINESE_LETTERS = 4;

export const toForm = ({localNickname = '', nickname = '', birthday, gender}: UserRecord): ProfileForm => ({
  localNickname,
  nickname,
  birthDate: isKnownBirthday(birthday) ? birthday.split('-').map(Number) : undefined,
  gender: gender || GENDER_BOY,
});

export const formatBirthDate = (date: number[] = []) => date.map(part => String(part).padStart(2, '0')).join('-');

function faultOfLocalNickname(name: string): TextKey | '' {
  if (!name) return 'placement.profileName';
  if (name.length > MOST_CHINESE_LETTERS) return 'profile.localNicknameTips';
  return validate('localNickname', name);
}

/** The first thing that keeps a profile from being saved. Families in Chinese regions also give a Chinese name. */
export function faultOf({localNickname, nickname, birthDate}: ProfileForm, isChinese: boolean): TextKey | '' {
  if (!nickname) return 'profile.nicknameNoError';
  return (
    validate('nickname', nickname) ||
    (isChinese && faultOfLocalNickname(localNickname)) ||
    (birthDate ? '' : 'profile.birthDateNoError')
  );
}

import type {Account, Child} from './world.ts';

/** What to sign in with. Codes by SMS, voice and e-mail appear on the phone frame and in the terminal. */
export const SIGN_INS = {
  china: {region: 'CN', callingCode: 86, mobile: '13800138000', password: 'tarvo2026', child: '林小满'},
  abroad: {region: 'KR', email: 'seoyeon.family@example.com', password: 'tarvo2026', child: '서연'},
} as const;

const subjects = {english: 0, art: 2, math: 3, speech: 6, piano: 10, mathK12: 16, reading: 18, pictureBooks: 19};

export function newChild(id: number, child: Partial<Child> = {}): Child {
  const header = `avatar/${child.gender === 1 ? 'boy' : child.gender === 2 ? 'girl' : 'child'}.svg`;
  return {
    id,
    nickname: '',
    localNickname: '',
    birthday: '0000-00-00',
    gender: 0,
    headerSmall: header,
    headerLarge: header,
    level: 0,
    phonicsLevel: 0,
    userApps: {},
    oneOnOne: 0,
    vip: 0,
    vacation: 0,
    shareFlag: `f${id.toString(36)}`,
    billingVersion: 1,
    version: 2,
    registeredAt: Math.floor(Date.now() / 1000),
    push: 1,
    ...child,
  };
}

/** Two families: one in mainland China that learns everything, one abroad with the subjects offered there. */
export function seedAccounts(): Account[] {
  const {china, abroad} = SIGN_INS;
  const registeredAt = Date.UTC(2025, 8, 1) / 1000;
  return [
    {
      mobile: `${china.callingCode}${china.mobile}`,
      email: '',
      password: china.password,
      countryId: 0,
      areaCode: 86,
      locationId: 1,
      stores: {},
      children: [
        newChild(10001, {
          nickname: 'Mandy',
          localNickname: china.child,
          birthday: '2019-05-20',
          gender: 2,
          level: 2,
          phonicsLevel: 1,
          oneOnOne: 2,
          vip: 1,
          registeredAt,
          userApps: {
            [subjects.english]: {level: 2, version: 1, vip: true, firstLargeBuyAt: registeredAt + 86_400},
            [subjects.art]: {level: 1, version: 1, vip: true},
            [subjects.math]: {level: 1, version: 1, vip: true},
            [subjects.speech]: {level: 1, version: 1},
            [subjects.piano]: {level: 1, version: 1, vip: true},
            [subjects.mathK12]: {level: 1, version: 1},
            [subjects.reading]: {level: 1, version: 1},
            [subjects.pictureBooks]: {level: 1, version: 1},
          },
        }),
        newChild(10002, {
          nickname: 'Leo',
          localNickname: '林小树',
          birthday: '2021-11-08',
          gender: 1,
          registeredAt,
          userApps: {[subjects.english]: {level: 1, version: 1}},
        }),
      ],
    },
    {
      mobile: '',
      email: abroad.email,
      password: abroad.password,
      countryId: 82,
      areaCode: 82,
      locationId: 1,
      stores: {},
      children: [
        newChild(10011, {
          nickname: 'Seoyeon',
          localNickname: abroad.child,
          birthday: '2018-03-14',
          gender: 2,
          level: 3,
          phonicsLevel: 2,
          vip: 1,
          registeredAt,
          userApps: {
            [subjects.english]: {level: 3, version: 1, vip: true, firstLargeBuyAt: registeredAt + 86_400},
            [subjects.speech]: {level: 1, version: 1},
            [subjects.pictureBooks]: {level: 2, version: 1},
          },
        }),
        newChild(10012, {
          nickname: 'Minjun',
          localNickname: '민준',
          birthday: '2020-07-02',
          gender: 1,
          level: 1,
          registeredAt,
          userApps: {[subjects.english]: {level: 1, version: 1}},
        }),
      ],
    },
  ];
}

import type {Needs} from '../screens.ts';

export const needs: Needs = {
  'UserInfoPage, a further child': {params: {title: 'Add Profile', addSubAccount: true, appId: 2}},
};

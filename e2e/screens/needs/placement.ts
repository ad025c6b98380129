import type {Needs} from '../screens.ts';

const answers = {localNickname: '小米', nickname: 'Mia', birthday: '2019-05-04', gender: 2, answer1: 3};

export const needs: Needs = {
  'UserInfoPage, a further child': {params: {title: 'Add Profile', addSubAccount: true, appId: 2}},
  'PlacementSurveyPage, art': {params: {answers, appId: 2}, isOfChina: true},
  'PlacementSurveyPage, math': {params: {answers, appId: 3}, isOfChina: true},
  StudyContentPage: {params: {answers: {...answers, answer2: 2, answer3: ''}}, isOfChina: true},
  PlacementResultPage: {params: {success: true, levelType: 1, ageRange: {minAge: 7, maxAge: 9}}},
  'PlacementResultPage, math at school': {isOfChina: true, params: {appId: 16, success: true, levelType: 1}},
  'PlacementResultPage, art': {isOfChina: true, params: {appId: 2, success: true}},
  'PlacementResultPage, no course': {params: {success: false}},
};

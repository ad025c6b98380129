import type {Sandbox} from '../../../sandbox/createSandbox.ts';
import {placementStep} from '../../../sandbox/school/placementTest.ts';
import type {Needs} from '../screens.ts';

const answers = {localNickname: '小米', nickname: 'Mia', birthday: '2019-05-04', gender: 2, answer1: 3};

/** The first questions of the placement test, with their files where the sandbox has them. */
function firstSet({serviceUrl}: Sandbox) {
  const {id, flag, tests} = placementStep(0, false).next!;
  const uris = JSON.stringify(tests).matchAll(/"(\/[^"]+)"/g);
  const files = Object.fromEntries([...uris].map(([, uri]) => [uri, `${serviceUrl}/resource${uri}`]));
  return {id, flag, questions: tests.tests, files};
}

export const needs: Needs = {
  PlacementTestPage: {params: sandbox => ({gradeTestData: firstSet(sandbox)})},
  'UserInfoPage, a further child': {params: {title: 'Add Profile', addSubAccount: true, appId: 2}},
  'PlacementSurveyPage, art': {params: {answers, appId: 2}, isOfChina: true},
  'PlacementSurveyPage, math': {params: {answers, appId: 3}, isOfChina: true},
  StudyContentPage: {params: {answers: {...answers, answer2: 2, answer3: ''}}, isOfChina: true},
  PlacementResultPage: {params: {success: true, levelType: 1, ageRange: {minAge: 7, maxAge: 9}}},
  'PlacementResultPage, math at school': {isOfChina: true, params: {appId: 16, success: true, levelType: 1}},
  'PlacementResultPage, art': {isOfChina: true, params: {appId: 2, success: true}},
  'PlacementResultPage, no course': {params: {success: false}},
};

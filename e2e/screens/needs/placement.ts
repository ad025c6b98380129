import type {Sandbox} from '../../../sandbox/createSandbox.ts';
import {placementStep} from '../../../sandbox/school/placementTest.ts';
import {SUBJECTS} from '../../../sandbox/school/subjects.ts';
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
  'UserInfoPage, a further child': {params: {title: 'Add Profile', addSubAccount: true, appId: SUBJECTS.art.appId}},
  'PlacementSurveyPage, art': {params: {answers, appId: SUBJECTS.art.appId}, isOnlyInChina: true},
  'PlacementSurveyPage, math': {params: {answers, appId: SUBJECTS.thinking.appId}, isOnlyInChina: true},
  StudyContentPage: {params: {answers: {...answers, answer2: 2, answer3: ''}}, isOnlyInChina: true},
  PlacementResultPage: {params: {success: true, levelType: 1, ageRange: {minAge: 7, maxAge: 9}}},
  'PlacementResultPage, math at school': {
    isOnlyInChina: true,
    params: {appId: SUBJECTS.math.appId, success: true, levelType: 1},
  },
  'PlacementResultPage, art': {isOnlyInChina: true, params: {appId: SUBJECTS.art.appId, success: true}},
  'PlacementResultPage, no course': {params: {success: false}},
};

import {serve} from '@test/serve';
import {APP_IDS} from '@/constants/subjects';
import {surveyModel} from './surveyModel';

const {ENGLISH, ART, READ_TRAINING_CAMP} = APP_IDS;

test.each([
  ['English', ENGLISH, 'POST /s/surveysAdvanced', undefined],
  ['the reading camp', READ_TRAINING_CAMP, 'POST /s/surveysAdvanced', undefined],
  ['art', ART, 'POST /s/studentAppSurvey', 2],
])('a parent’s answers for %s are sent to its own survey', async (_, subject, survey, appId) => {
  const exchange = serve({[survey]: {levelType: 3}});
  const answers = {nickname: 'Nina', birthday: '2019-05-20', gender: 2, answer1: -1};
  expect((await surveyModel.upload(subject, answers)).response).toEqual({levelType: 3});
  expect(exchange.mock.lastCall?.[0].body).toEqual({...answers, ...(appId && {appId})});
});

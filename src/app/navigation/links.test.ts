import {navigateByTexts} from './links';
import * as navigation from './navigate';
import {registerRoutes} from './routeTable';

const lesson = {lessonId: 'number', title: 'text?', isReview: 'flag?', onSaved: false};
registerRoutes([
  {name: 'LessonPage', component: () => null, links: lesson, accepts: ({lessonId}: {lessonId: number}) => lessonId > 0},
  {name: 'WordPage', component: () => null, links: {wordId: 'number', isKnown: 'flag?'}},
  {name: 'AboutPage', component: () => null},
  {name: 'PaidPage', component: () => null, links: false},
] as never);

test.each<[string, string, Record<string, string>, object | undefined]>([
  [
    'with its lesson',
    'LessonPage',
    {lessonId: '7', title: 'Rain', isReview: '1'},
    {lessonId: 7, title: 'Rain', isReview: true},
  ],
  ['without what it can do without', 'LessonPage', {lessonId: '7', isReview: ''}, {lessonId: 7}],
  ['without what only the app may say', 'LessonPage', {lessonId: '7', onSaved: 'x', price: '0'}, {lessonId: 7}],
  ['with a yes', 'WordPage', {wordId: '7', isKnown: 'true'}, {wordId: 7, isKnown: true}],
  ['with a no', 'WordPage', {wordId: '7', isKnown: 'false'}, {wordId: 7, isKnown: false}],
  ['with a no as a number', 'WordPage', {wordId: '7', isKnown: '0'}, {wordId: 7, isKnown: false}],
  ['that needs nothing', 'AboutPage', {}, {}],
  ['not without its word', 'WordPage', {isKnown: '1'}, undefined],
  ['not with a text for a number', 'WordPage', {wordId: '7a'}, undefined],
  ['not for a lesson that can’t be', 'LessonPage', {lessonId: '0'}, undefined],
  ['not if only the app may open it', 'PaidPage', {}, undefined],
  ['not if there is none', 'NoPage', {}, undefined],
])('a tapped message opens a page %s', async (_, name, texts, params) => {
  jest.spyOn(console, 'log').mockImplementation();
  const open = jest.spyOn(navigation, 'openRoute').mockReset().mockResolvedValue();
  await navigateByTexts(name, texts);
  expect(open.mock.calls).toEqual(params ? [[name, params, false]] : []);
});

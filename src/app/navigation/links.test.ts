import {navigateByTexts} from './links';
import * as navigation from './navigate';
import {registerRoutes} from './routeTable';

const lesson = {lessonId: 'number', title: 'text?', isReview: 'flag?', onSaved: false};
registerRoutes([
  {name: 'LessonPage', component: () => null, links: lesson, accepts: ({lessonId}: {lessonId: number}) => lessonId > 0},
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
  ['that needs nothing', 'AboutPage', {}, {}],
  ['not without its lesson', 'LessonPage', {title: 'Rain'}, undefined],
  ['not with a word for a number', 'LessonPage', {lessonId: '7a'}, undefined],
  ['not for a lesson that can’t be', 'LessonPage', {lessonId: '0'}, undefined],
  ['not if only the app may open it', 'PaidPage', {}, undefined],
  ['not if there is none', 'NoPage', {}, undefined],
])('a tapped message opens a page %s', async (_, name, texts, params) => {
  jest.spyOn(console, 'log').mockImplementation();
  const open = jest.spyOn(navigation, 'openRoute').mockReset().mockResolvedValue();
  await navigateByTexts(name, texts);
  expect(open.mock.calls).toEqual(params ? [[name, params, false]] : []);
});

import {fireEvent, render, screen} from '@testing-library/react';
import {GradeKnowledgeSection} from '../grade-test-result-page/GradeKnowledgeSection';
import {KnowledgeSection} from './KnowledgeSection';

test.each([
  ['a level', KnowledgeSection],
  ['all levels', GradeKnowledgeSection],
])('the test at the end of %s leads to the lessons to practise and to those to learn again', (_, Section) => {
  const [practise, relearn] = [jest.fn(), jest.fn()];
  const summary = {testLessons: [{id: 11, name: 'Colours'}], lessons: [{id: 12, name: 'Weather'}]};
  render(<Section summary={summary} onRedoLessonPress={practise} onRelearnLessonPress={relearn} />);
  for (const name of ['Colours', 'Weather']) fireEvent.click(screen.getByRole('button', {name}));
  expect([practise.mock.calls, relearn.mock.calls]).toEqual([[[11]], [[12]]]);
});

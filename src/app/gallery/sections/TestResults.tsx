import {Button} from '@/app/components/kit/button/Button';
import {Toast} from '@/app/components/kit/toast/Toast';
import {TestResultSheet, type TestResultProps} from '@/app/components/tests/TestResultSheet';
import {TestType} from '@/constants/tests';
import {Sample} from '../Sample';

const lesson = {courseId: 3, courseName: 'General English', lessonName: '4'};
const dealCocosTest: TestResultProps['dealCocosTest'] = (_, isRedo) => Toast.show(isRedo ? 'Again' : 'Solutions');

const samples: [string, TestResultProps][] = [
  ['Before the class', {...lesson, lessonId: 3001, testType: TestType.Preview}],
  ['After the class', {...lesson, lessonId: 3002, testType: TestType.Normal}],
  ['Review of a unit', {...lesson, lessonId: 3004, testType: TestType.UnitReview}],
  [
    'Exercise of the classroom',
    {
      courseName: 'Thinking',
      chapter: {id: 5, overall: 83.7},
      testType: TestType.Unit,
      isCocosTest: true,
      dealCocosTest,
    },
  ],
];

export const TestResults = () => (
  <Sample title="Test results, for a child that is signed in">
    {samples.map(([title, props]) => (
      <Button key={title} title={title} onPress={() => TestResultSheet.show(props)} />
    ))}
  </Sample>
);

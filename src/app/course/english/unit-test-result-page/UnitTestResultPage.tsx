import {View} from 'react-native';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import type {Routes} from '@/app/navigation/routeTable';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {TestType} from '@/constants/tests';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {userLessonModel} from '@/models/lesson/userLessonModel';
import {testModel} from '@/models/test/testModel';
import {AdviseLessons} from '../../components/advise-lessons/AdviseLessons';
import {ResultPage} from '../../components/test-result-card/ResultPage';
import {TestScores} from '../../components/test-result-card/TestScores';
import {useRetest} from '../../components/test-result-card/useRetest';

/** How the child did in the test at the end of a unit. */
export function UnitTestResultPage({courseId, lessonId, lessonType, roomTypeId}: Routes['UnitTestResultPage']) {
  const text = useText();
  const {navigate, push, replace} = usePageNavigation();
  const record = useModel(userLessonModel, lessons => lessons[lessonId]);
  const load = () => userLessonModel.getLesson(courseId, lessonId, false, true);
  // Most pages that lead here know the lesson's progress already.
  const {fetchState} = useFetch(async () => void (record ?? (await load())), [courseId, lessonId], {
    hasContent: record !== undefined,
  });

  const test = {courseId, lessonId, testType: TestType.Unit};
  const retest = useRetest({
    reset: () => testModel.retest(courseId, lessonId),
    onReset: () => {
      load();
      replace('TestPage', test);
    },
  });
  const testLessons = record?.testSummary?.testLessons;
  return (
    <ResultPage title={text.common.unitTest} fetchState={fetchState}>
      <TestScores
        title={text.common.unitTest}
        summary={record?.testSummary}
        onReviewPress={() => navigate('TestPage', {...test, isReviewTest: true})}
        onRetestPress={retest}>
        {testLessons?.length !== 0 && <View style={styles.line} />}
        <AdviseLessons
          title={text.testResult.suggestionLessons}
          lessons={testLessons}
          onLessonPress={advised => push('LessonDetailPage', {courseId, lessonId: advised, lessonType, roomTypeId})}
        />
      </TestScores>
    </ResultPage>
  );
}

const styles = createStyle({line: {...theme.fine_line, alignSelf: 'stretch', marginTop: 16}});

import {useText} from '@/localization/catalogue';
import {AdvisedLists, type AdvisedListsProps} from '../../components/course-test-result/AdvisedLists';
import {TestResultCard} from '../../components/test-result-card/TestResultCard';

/** What the child should repeat. */
export function KnowledgeSection(props: AdvisedListsProps) {
  const text = useText();
  const {testLessons, lessons} = props.summary ?? {};
  if (testLessons?.length === 0 || lessons?.length === 0) return null;
  return (
    <TestResultCard title={text.testResult.knowledge}>
      <AdvisedLists {...props} />
    </TestResultCard>
  );
}

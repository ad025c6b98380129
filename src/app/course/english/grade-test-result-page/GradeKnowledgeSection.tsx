import {useText} from '@/localization/catalogue';
import {AdvisedLists, type AdvisedListsProps} from '../../components/course-test-result/AdvisedLists';
import {SectionTitle} from './SectionTitle';

/** What the child should repeat. */
export function GradeKnowledgeSection(props: AdvisedListsProps) {
  const text = useText();
  const {testLessons, lessons} = props.summary ?? {};
  if (!testLessons?.length || !lessons?.length) return null;
  return (
    <>
      <SectionTitle title={text.testResult.knowledge} />
      <AdvisedLists {...props} />
    </>
  );
}

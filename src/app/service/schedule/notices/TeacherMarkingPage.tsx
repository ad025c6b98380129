import {BasePage} from '@/app/components/kit/base-page/BasePage';
import reading from '@/art/mascot/reading.svg';
import {useText} from '@/localization/catalogue';
import {Notice} from './Notice';

type Props = {
  /** Shown within the page of another report. */
  isChildren?: boolean;
};

/** Says that the teacher has not written the report yet. */
export function TeacherMarkingPage({isChildren = false}: Props) {
  const {navBarTitle, empty} = useText().report;
  return (
    <BasePage showContent isChildComponent={isChildren} navBarProps={{title: navBarTitle}}>
      <Notice picture={reading} text={empty} />
    </BasePage>
  );
}

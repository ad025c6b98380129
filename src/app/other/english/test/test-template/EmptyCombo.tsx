import {EmptyPage} from '@/app/components/kit/empty-page/EmptyPage';
import {TestNavBar} from '../components/nav-bar/TestNavBar';
import type {ComboTemplateProps} from './comboTemplate';

type Props = Pick<ComboTemplateProps, 'onClosePage' | 'setAutoNextEvent' | 'setAutoRecordEvent'>;

/** There is nothing to answer, but a way out. */
export const EmptyCombo = ({onClosePage, ...setters}: Props) => (
  <>
    <TestNavBar hideProgress hideAutoNextButton onCloseEvent={onClosePage} {...setters} />
    <EmptyPage />
  </>
);

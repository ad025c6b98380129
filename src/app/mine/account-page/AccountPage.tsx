import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {theme} from '@/app/components/kit/theme/theme';
import {useSea} from './useSea';

type Props = {
  title: string;
  /** The page's name in the statistics. */
  firebaseScreen: string;
  showLoading?: boolean;
  children: ReactNode;
};

/** A page of settings: its `RowGroup`s are white cards on grey. */
export function AccountPage({title, children, ...pageProps}: Props) {
  const {sea, measures} = useSea();
  return (
    <BasePage showContent loadingType="system" navBarProps={{title, backgroundColor: theme.fill_page}} {...pageProps}>
      {sea}
      <ScrollView {...measures}>{children}</ScrollView>
    </BasePage>
  );
}

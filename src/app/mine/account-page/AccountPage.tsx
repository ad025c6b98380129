import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {BasePage, type FetchState} from '@/app/components/kit/base-page/BasePage';
import {theme} from '@/app/components/kit/theme/theme';
import {useSea} from './useSea';

type Props = FetchState & {
  title: string;
  /** The page's name in the statistics. */
  firebaseScreen?: string;
  /** Goes back one page unless given. */
  onLeftPress?: () => void;
  /** Shown below the rows, in place of the drawing of the sea. */
  foot?: ReactNode;
  children: ReactNode;
};

/** A page of settings: its `RowGroup`s are white cards on grey. */
export function AccountPage({title, onLeftPress, foot, showContent = true, children, ...pageProps}: Props) {
  const {sea, scrollProps} = useSea();
  return (
    <BasePage
      showContent={showContent}
      loadingType={showContent ? 'system' : 'custom'}
      navBarProps={{title, onLeftPress, backgroundColor: theme.fill_page}}
      {...pageProps}>
      {!foot && sea}
      <ScrollView {...scrollProps}>{children}</ScrollView>
      {foot}
    </BasePage>
  );
}

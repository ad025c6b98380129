import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {BasePage, type FetchState} from '@/app/components/base-page/BasePage';
import {createStyle} from '@/app/components/style/createStyle';

type Props = FetchState & {firebaseScreen: string; barChildren?: ReactNode; children: ReactNode};

/** The frame of the sign-in pages: a form that scrolls, and can be tapped while the keyboard is up. */
export const AuthPage = ({barChildren, children, ...pageProps}: Props) => (
  <BasePage {...pageProps} showContent loadingType="system" navBarProps={{children: barChildren}}>
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </BasePage>
);

const styles = createStyle({
  // No wider than on a phone held upright, or a field and its button would lie far apart.
  content: {flexGrow: 1, alignSelf: 'center', width: '100%', maxWidth: 375, paddingHorizontal: 40},
});

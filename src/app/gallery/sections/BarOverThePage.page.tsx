import Share2 from 'lucide-react-native/icons/share-2';
import {useState} from 'react';
import {ScrollView} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Button} from '@/app/components/kit/button/Button';
import {pageScroll} from '@/app/components/kit/nav-bar/pageScroll';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import banner from '@/art/home/banner.svg';
import {Picture} from '@/platform/Picture';

const name = 'FloatingBar';

export function BarOverThePage() {
  const [inverse, setInverse] = useState(true);
  return (
    <BasePage
      key={String(inverse)}
      showContent
      statusBarProps={{barStyle: inverse ? 'light-content' : 'dark-content'}}
      navBarProps={{
        title: 'Summer classes',
        inverse,
        fixedData: {pageName: name},
        rightButton: {icon: Share2, onPress: () => Toast.show('Share')},
      }}>
      <ScrollView {...pageScroll(name)}>
        <Picture source={banner} fit="cover" style={styles.banner} />
        {Array.from({length: 12}, (_, index) => (
          <Button
            key={index}
            title={inverse ? 'Without a picture' : 'With a picture'}
            style={styles.button}
            onPress={() => setInverse(!inverse)}
          />
        ))}
      </ScrollView>
    </BasePage>
  );
}

const styles = createStyle({
  banner: {width: '100%', height: 240, backgroundColor: theme.brandPrimary},
  button: {marginTop: 16, marginHorizontal: 16},
});

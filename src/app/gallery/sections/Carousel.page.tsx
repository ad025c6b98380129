import {useState} from 'react';
import {View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Swiper} from '@/app/components/kit/carousel/Swiper';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle, sceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

const covers = ['english', 'art', 'thinking', 'piano', 'math'].map(name => `/covers/${name}.svg`);
const cover = (url: string) => <DefaultImage url={url} style={styles.cover} />;

export function Carousel() {
  const [index, setIndex] = useState(1);
  return (
    <BasePage showContent navBarProps={{title: 'Carousel'}}>
      <View style={styles.content}>
        <Swiper
          data={covers}
          renderItemComponent={cover}
          snapToInterval={240 * sceneScale}
          height={320 * sceneScale}
          swiperItemHorizontalPadding={10 * sceneScale}
          scale={1.1}
          initialScrollIndex={1}
          onIndexChange={setIndex}
          showPagination
          activeDotColor={theme.brandPrimary}
        />
        <Text style={styles.note}>Slot {index + 1}</Text>
      </View>
    </BasePage>
  );
}

const styles = createStyle({
  content: {paddingVertical: 24},
  cover: {width: 220, height: 259, borderRadius: 14},
  note: {marginTop: 16, fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
});

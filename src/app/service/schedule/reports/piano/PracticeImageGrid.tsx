import {View} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {useThrottleFn} from '@/app/components/kit/hooks/useThrottleFn';
import {ImageGallery} from '@/app/components/kit/image-gallery/ImageGallery';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {DOUBLE_TAP_MS} from '@/utils/pacing';
import {getWholeUrl} from '@/utils/urls';

/** Pictures of what to practise, three in a row. A tap shows them large. */
export function PracticeImageGrid({uris}: {uris: readonly string[]}) {
  const addresses = uris.map(getWholeUrl);
  const open = useThrottleFn((index: number) => ImageGallery.show(addresses, index), DOUBLE_TAP_MS);
  return (
    <View style={styles.grid}>
      {addresses.map((uri, index) => (
        <TouchableOpacity key={index} aria-label={`曲目练习建议 ${index + 1}`} onPress={() => open(index)}>
          <DefaultImage url={uri} style={styles.tile} />
        </TouchableOpacity>
      ))}
      {uris.length % 3 === 2 && <View style={styles.tile} />}
    </View>
  );
}

const styles = createStyle({
  grid: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12, marginBottom: 16},
  tile: {width: 90, height: 90, borderRadius: 8},
});

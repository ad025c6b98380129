import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import phonics1 from '@/art/placement-tasks-videos/cover-phonics-1.svg';
import phonics2 from '@/art/placement-tasks-videos/cover-phonics-2.svg';
import songs from '@/art/placement-tasks-videos/cover-songs.svg';
import {countryIsCn} from '@/constants/countries';
import type {AnimationSectionRecord} from '@/models/animation/animationRecords';
import {Picture} from '@/platform/Picture';
import {localName} from './tabSections';

const COVERS = [songs, phonics1, phonics2];

/** The free lists of songs for whoever has no courses here. */
export const FixedCovers = ({section: {listData}}: {section: AnimationSectionRecord}) => (
  <View style={styles.covers}>
    {COVERS.slice(0, listData.length).map((cover, index) => {
      const entry = listData[index];
      return (
        <TouchableOpacity
          key={entry.type}
          style={styles.cover}
          onPress={() =>
            navigate('VideoListPage', {type: entry.type, title: countryIsCn() ? entry.nameEn : localName(entry)})
          }>
          <Picture source={cover} fit="cover" style={styles.picture} />
          <I18nText isBold numberOfLines={2} style={styles.name}>
            {localName(entry)}
          </I18nText>
        </TouchableOpacity>
      );
    })}
  </View>
);

const styles = createStyle({
  covers: {gap: 16, paddingHorizontal: 16},
  cover: {height: 140, borderRadius: 12, overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
  name: {
    position: 'absolute',
    top: 16,
    left: 16,
    width: 150,
    fontSize: 20,
    lineHeight: 28,
    color: theme.text_color_inverse,
  },
});

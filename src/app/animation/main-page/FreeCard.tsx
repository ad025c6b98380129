import {View} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import header from '@/art/placement-tasks-videos/free-songs-header.svg';
import type {AnimationSectionRecord} from '@/models/animation/animationRecords';
import {Picture} from '@/platform/Picture';
import {localLogo, localName} from './tabSections';

/** The free lists of songs above the courses of the child. */
export const FreeCard = ({section}: {section: AnimationSectionRecord}) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Picture source={header} fit="cover" style={styles.headerPicture} />
      <I18nText role="heading" isBold numberOfLines={1} style={styles.title}>
        {localName(section)}
      </I18nText>
    </View>
    <View style={styles.entries}>
      {section.listData.map(entry => (
        <TouchableOpacity
          key={entry.type}
          style={styles.entry}
          onPress={() => navigate('VideoListPage', {type: entry.type, title: localName(entry)})}>
          <DefaultImage url={localLogo(entry)} defaultImageScale={0.6} style={styles.picture} />
          <I18nText numberOfLines={1} style={styles.name}>
            {localName(entry)}
          </I18nText>
        </TouchableOpacity>
      ))}
    </View>
  </View>
);

const styles = createStyle({
  card: {
    height: 208,
    marginHorizontal: 16,
    borderRadius: 16,
    backgroundColor: theme.fill_base,
    boxShadow: [{offsetX: 0, offsetY: 4, blurRadius: 14, color: 'rgba(58, 53, 86, 0.08)'}],
  },
  header: {
    height: 60,
    justifyContent: 'center',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
  headerPicture: {position: 'absolute', top: 0, left: 0, width: '100%', height: '100%'},
  title: {marginLeft: 16, marginRight: 120, fontSize: 18, lineHeight: 25, color: '#A86200'},
  entries: {flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: 12},
  entry: {alignItems: 'center', width: 105},
  picture: {width: 95, height: 95, borderRadius: 12},
  name: {marginTop: 6, fontSize: 14, lineHeight: 22, color: theme.text_color_strong},
});

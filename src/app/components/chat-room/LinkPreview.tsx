import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {Picture} from '@/platform/Picture';
import {createStyle} from '../kit/style/createStyle';
import {I18nText} from '../kit/text/I18nText';
import {theme} from '../kit/theme/theme';
import type {LinkPreviewRecord} from './webMeta';
import {WebMetaFetcher} from './WebMetaFetcher';

/** A card with what the linked page says about itself. A page that can't be read has none. */
export function LinkPreview({url}: {url: string}) {
  const [preview, setPreview] = useState<LinkPreviewRecord>();
  useEffect(() => {
    let isGone = false;
    WebMetaFetcher.get({url}).then(
      read => isGone || setPreview(read),
      () => undefined,
    );
    return () => {
      isGone = true;
    };
  }, [url]);
  if (!preview) return null;
  const {title, description, icon} = preview;
  return (
    <View style={styles.card}>
      <I18nText isBold style={styles.title}>
        {title}
      </I18nText>
      <View style={styles.row}>
        <I18nText numberOfLines={2} style={styles.description}>
          {description}
        </I18nText>
        <View style={styles.icon}>{icon ? <Picture source={{uri: icon}} style={styles.picture} /> : null}</View>
      </View>
    </View>
  );
}

const styles = createStyle({
  card: {
    width: 224,
    marginTop: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.fill_press,
    borderRadius: 4,
    backgroundColor: theme.fill_base,
  },
  title: {fontSize: 14, lineHeight: 22, color: theme.text_color_strong},
  row: {flexDirection: 'row', justifyContent: 'space-between', marginTop: 4},
  description: {flexShrink: 1, maxWidth: 152, fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
  icon: {width: 32, height: 32, marginLeft: 8, backgroundColor: theme.fill_press},
  picture: {width: '100%', height: '100%'},
});

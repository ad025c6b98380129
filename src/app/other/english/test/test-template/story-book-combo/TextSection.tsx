import Maximize2 from 'lucide-react-native/icons/maximize-2';
import {ScrollView, View, type StyleProp, type ViewStyle} from 'react-native';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {useOwnOverlay} from '@/app/components/kit/overlay/useOwnOverlay';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {useText} from '@/localization/catalogue';
import {TextSectionModal} from './TextSectionModal';

/** What the child reads before it answers. It scrolls in its box, and opens large. */
export function TextSection({sentence, style}: {sentence: string; style?: StyleProp<ViewStyle>}) {
  const text = useText();
  const showOwn = useOwnOverlay();
  return (
    <View style={[styles.box, style]}>
      <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Text style={styles.text}>{sentence}</Text>
      </ScrollView>
      <TouchableOpacity
        aria-label={text.test.originalArticle}
        style={styles.zoom}
        onPress={() => showOwn(() => TextSectionModal.show(sentence))}>
        <LineIcon icon={Maximize2} color={theme.text_color_normal} />
      </TouchableOpacity>
    </View>
  );
}

const styles = createStyle({
  box: {
    alignSelf: 'center',
    width: 335,
    height: 180,
    marginVertical: 16,
    borderRadius: 8,
    backgroundColor: theme.fill_page,
    overflow: 'hidden',
  },
  content: {paddingVertical: 16, paddingLeft: 16, paddingRight: 48},
  text: {...GothamFont.normal, fontSize: 16, lineHeight: 25, color: theme.text_color_strong},
  zoom: {ext: ['center'], position: 'absolute', right: 0, bottom: 0, width: 44, height: 44},
});

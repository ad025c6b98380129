import {ScrollView} from 'react-native';
import {showOverlay} from '@/app/components/kit/overlay/showOverlay';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {chain} from '@/localization/catalogue';
import {StoryOverlay} from './StoryOverlay';

/** The whole text of a story in large letters. */
export const TextSectionModal = {
  show: (text: string) =>
    showOverlay(remove => (
      <StoryOverlay name={chain.test.originalArticle} enterMs={800} rise={{from: 90, start: 3, end: 5}} onHide={remove}>
        <ScrollView style={styles.card} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          <Text style={styles.text}>{text}</Text>
        </ScrollView>
      </StoryOverlay>
    )),
};

const styles = createStyle({
  card: {flexGrow: 0, width: 355, height: 548, borderRadius: 8, backgroundColor: theme.fill_base},
  content: {padding: 20},
  text: {...GothamFont.normal, fontSize: 18, lineHeight: 26, color: theme.text_color_strong},
});

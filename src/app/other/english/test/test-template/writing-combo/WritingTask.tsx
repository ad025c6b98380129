import Image from 'lucide-react-native/icons/image';
import {Keyboard, ScrollView, View} from 'react-native';
import {ReviewImageModal} from '@/app/components/answers/large-view/ReviewImageModal';
import {useOwnOverlay} from '@/app/components/kit/overlay/useOwnOverlay';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {contentFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {InstructionTitle} from '@/app/components/tests/questions/frame/InstructionTitle';
import {useText} from '@/localization/catalogue';
import type {ComboTest} from '@/models/test/testRecords';
import {getWholeUrl} from '@/utils/urls';
import {EdgePill} from '../../components/edge-pill/EdgePill';

export type WritingTaskProps = {testInfo: ComboTest; instruction: string; instructionEn: string};

/** What to write about. It stays while the rest of the page scrolls. */
export function WritingTask({testInfo, instruction, instructionEn}: WritingTaskProps) {
  const text = useText();
  const showOwn = useOwnOverlay();
  const {logoUri, statement} = testInfo;
  const showPicture = () => {
    Keyboard.dismiss();
    showOwn(() => ReviewImageModal.show({url: getWholeUrl(logoUri)}));
  };
  return (
    <>
      <View style={styles.head}>
        <InstructionTitle
          kind="writing"
          instruction={instruction}
          instructionEn={instructionEn}
          style={styles.instruction}
        />
        {logoUri ? (
          <EdgePill icon={Image} title={text.test.showPicture} style={styles.picture} onPress={showPicture} />
        ) : null}
      </View>
      {statement ? (
        <ScrollView style={styles.statement} contentContainerStyle={styles.statementContent}>
          <Text style={[styles.words, contentFont(statement, true)]}>{statement}</Text>
        </ScrollView>
      ) : null}
    </>
  );
}

const styles = createStyle({
  head: {flexDirection: 'row'},
  instruction: {flex: 1, paddingLeft: 24},
  picture: {alignSelf: 'flex-start', marginTop: 4, marginBottom: 0},
  // A long task leaves room to write, and scrolls.
  statement: {flexGrow: 0, flexShrink: 1},
  statementContent: {paddingTop: 8, paddingHorizontal: 24},
  words: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
});

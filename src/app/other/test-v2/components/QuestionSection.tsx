import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {VideoStill} from '@/app/components/answers/VideoStill';
import {useOwnOverlay} from '@/app/components/kit/overlay/useOwnOverlay';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {ImageViewer} from '@/app/components/kit/zoom-image/ImageViewer';
import {QuestionSlideFrame} from '@/app/components/tests/questions/frame/QuestionSlideFrame';
import {FILE_PREFIX} from '@/constants/app';
import {useText} from '@/localization/catalogue';
import {localPathOf, type FilesList} from '@/models/file/fileLists';
import {Picture} from '@/platform/Picture';
import {getUrlSymbol, getWholeUrl} from '@/utils/urls';
import type {contentOf} from '../taskContent';
import {showVideo} from './ShownAnswer';

const STILL = 'x-oss-process=video/snapshot,t_280,f_jpg,w_0,h_0,ar_auto';

type Props = {
  content: ReturnType<typeof contentOf>;
  files: FilesList;
  /** The teacher has the answer and hasn't said anything yet. */
  isWaiting: boolean;
  children: ReactNode;
};

/** What a task asks, above the place for its answer. */
export function QuestionSection({content: {title, pictures, videos, lines}, files, isWaiting, children}: Props) {
  const {showPicture} = useText().test;
  const showOwn = useOwnOverlay();
  const shown = pictures.flatMap(uri => {
    const path = localPathOf(files, uri);
    return path ? [FILE_PREFIX + path] : [];
  });
  const hasMedia = shown.length + videos.length > 0;
  return (
    <QuestionSlideFrame>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {title ? (
          <I18nText isBold isPageTitle role="heading" style={styles.title}>
            {title}
          </I18nText>
        ) : null}
        {shown.map((uri, index) => (
          <TouchableOpacity
            key={index}
            aria-label={showPicture}
            style={styles.medium}
            onPress={() => showOwn(() => ({sibling: ImageViewer.show({source: {uri}})}))}>
            <Picture source={{uri}} fit="cover" style={styles.picture} />
          </TouchableOpacity>
        ))}
        {videos.map(getWholeUrl).map((uri, index) => (
          <VideoStill
            key={index}
            uri={uri + getUrlSymbol(uri) + STILL}
            style={styles.medium}
            onPress={() => showVideo(uri)}
          />
        ))}
        {lines.map((line, index) => (
          <I18nText key={index} style={hasMedia ? styles.text : styles.alone}>
            {line}
          </I18nText>
        ))}
        {children}
        {isWaiting && <Text style={styles.waiting}>老师点评中，请耐心等候</Text>}
      </ScrollView>
    </QuestionSlideFrame>
  );
}

const styles = createStyle({
  content: {alignSelf: 'center', width: 375, paddingTop: 8, paddingHorizontal: 20, paddingBottom: 24},
  title: {marginBottom: 12, fontSize: 20, lineHeight: 28, color: theme.text_color_strong},
  medium: {width: 335, height: 188, marginBottom: 12, borderRadius: theme.radius_sm, overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
  text: {fontSize: 16, lineHeight: 24, color: theme.text_color_normal},
  alone: {fontSize: 18, lineHeight: 28, color: theme.text_color_strong},
  waiting: {marginTop: 16, fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
});

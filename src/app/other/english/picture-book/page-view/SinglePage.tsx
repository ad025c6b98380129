import {Pressable, StyleSheet, View} from 'react-native';
import {useStageSize} from '@/app/components/kit/stage/Stage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {useFilePath, usePictureSource} from '@/app/components/local-files/localFiles';
import {DEFAULT_IMAGES_SIZE} from '@/constants/books';
import {EVENT_BOOK_SENTENCE_PLAY, EVENT_BOOK_WORD_POPOVER} from '@/constants/events';
import type {BookPageRecord} from '@/models/book/bookRecords';
import {Picture} from '@/platform/Picture';
import {emitEvent} from '@/utils/events';
import {pageTextOf, type PageSentence} from '../page-text/pageText';

export type SinglePageProps = {
  bookId: number;
  data?: BookPageRecord;
  pageIndex: number;
  /** The words of the child's class, which are underlined. */
  keynoteWords?: readonly string[];
  /** The place among the heard sentences of the one that is read out, or -1. */
  activeIndex?: number;
  /** It is read and nothing lies over it. */
  isCurrentPage?: boolean;
  translate?: boolean;
  /** It is only looked at. */
  disabled?: boolean;
  hideWords?: boolean;
  hasBackground?: boolean;
  onImageLoaded?: () => void;
  onImageLoadFail?: () => void;
};

/** A page of a picture book over the whole stage, with its sentences on the picture. */
export function SinglePage({
  data,
  activeIndex = -1,
  isCurrentPage = false,
  translate = false,
  disabled = false,
  hideWords = false,
  hasBackground = false,
  onImageLoaded,
  onImageLoadFail,
}: SinglePageProps) {
  const pathOf = useFilePath();
  const sourceOf = usePictureSource();
  const {width, height} = useStageSize();
  if (!data) return null;
  const {logoUri = ''} = data;
  const pictureWidth = Math.min(width, (height / DEFAULT_IMAGES_SIZE.height) * DEFAULT_IMAGES_SIZE.width);
  const pictureHeight = (pictureWidth / DEFAULT_IMAGES_SIZE.width) * DEFAULT_IMAGES_SIZE.height;
  const styleOf = ({record: {config}, soundIndex}: PageSentence) => {
    const scale = pictureWidth / config.base;
    return {
      left: (width - pictureWidth) / 2 + config.axisX * scale,
      top: (height - pictureHeight) / 2 + config.axisY * scale,
      width: config.width * scale,
      fontSize: config.fontSize * scale,
      lineHeight: config.lineHeight * scale,
      color: config.fontColor,
      textAlign: config.textAlign,
      backgroundColor: isCurrentPage && soundIndex === activeIndex ? 'rgba(72, 130, 244, 0.2)' : undefined,
    };
  };
  const read = (soundIndex: number) => {
    emitEvent(EVENT_BOOK_WORD_POPOVER, -1);
    if (soundIndex >= 0) emitEvent(EVENT_BOOK_SENTENCE_PLAY, soundIndex);
  };
  return (
    <View style={[StyleSheet.absoluteFill, hasBackground && styles.ground]}>
      {pathOf(logoUri) && (
        <Picture
          source={sourceOf(logoUri)}
          style={StyleSheet.absoluteFill}
          onLoad={onImageLoaded}
          onError={onImageLoadFail}
        />
      )}
      {!disabled && (
        <Pressable style={StyleSheet.absoluteFill} onPress={() => emitEvent(EVENT_BOOK_WORD_POPOVER, -1)} />
      )}
      {!hideWords &&
        pageTextOf(data).sentences.map((sentence, index) => (
          <Text
            key={index}
            style={[styles.sentence, styleOf(sentence)]}
            onPress={disabled ? undefined : () => read(sentence.soundIndex)}>
            {translate ? sentence.record.chineseSentence : sentence.record.englishSentence}
          </Text>
        ))}
    </View>
  );
}

const styles = createStyle({ground: {backgroundColor: 'black'}, sentence: {...GothamFont.bold, position: 'absolute'}});

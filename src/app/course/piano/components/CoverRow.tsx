import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ActionRow} from '@/app/components/kit/action-row/ActionRow';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';

type Props = {
  /** An address, or a path on the resource host. */
  url?: string;
  name: string;
  /** The picture is a page of music: only its upper part shows. */
  isPage?: boolean;
  /** Below the name. */
  children?: ReactNode;
  button?: ReactNode;
  onPress: () => void;
};

/** A book or a score with its picture. */
export const CoverRow = ({url, name, isPage = false, children, button, onPress}: Props) => (
  <ActionRow button={button} style={[styles.row, isPage && styles.pageRow]} onPress={onPress}>
    {buttonWidth => (
      <>
        <DefaultImage
          url={url}
          defaultImageScale={0.7}
          style={[styles.cover, isPage && styles.page]}
          imageStyle={isPage && styles.pagePicture}
        />
        <View style={[styles.words, buttonWidth > 0 && {paddingRight: buttonWidth}]}>
          <I18nText isBold numberOfLines={2} style={styles.name}>
            {name}
          </I18nText>
          {children}
        </View>
      </>
    )}
  </ActionRow>
);

const styles = createStyle({
  row: {flexDirection: 'row', gap: 16, height: 142, paddingTop: 16, paddingLeft: 16},
  pageRow: {height: 122},
  cover: {flexShrink: 0, width: 85, height: 110, borderRadius: 8},
  page: {height: 100, borderWidth: 1, borderColor: theme.border_color},
  // As high as a whole page of this width.
  pagePicture: {height: 120},
  words: {
    flex: 1,
    gap: 4,
    minWidth: 0,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: theme.border_color,
  },
  name: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
});

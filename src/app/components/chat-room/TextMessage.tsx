import {Pressable} from 'react-native';
import {chain} from '@/localization/catalogue';
import {copyText} from '@/platform/clipboard';
import {toEmoji} from '@/utils/emoji';
import {Link} from '../kit/link/Link';
import {createStyle} from '../kit/style/createStyle';
import {I18nText} from '../kit/text/I18nText';
import {theme} from '../kit/theme/theme';
import {Toast} from '../kit/toast/Toast';
import {LinkPreview} from './LinkPreview';
import {toTextPieces} from './textPieces';

type Props = {body: string; onPressLink: (url: string) => void};

/** A text with the links that lead to our own sites, and a card for the first of them. */
export function TextMessage({body, onPressLink}: Props) {
  const pieces = toTextPieces(body);
  const link = pieces.find(({isLink}) => isLink)?.text;
  const copy = async () => {
    if (await copyText(pieces.map(({text}) => text).join(''))) Toast.show(chain.common.copySuccessTips);
  };
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={styles.content}
      onPress={link ? () => onPressLink(link) : undefined}
      onLongPress={copy}>
      <I18nText style={styles.text}>
        {pieces.map(({text, isLink}, index) =>
          isLink ? (
            <Link key={index} value={text} color="#0089FF" underline onPress={() => onPressLink(text)} />
          ) : (
            toEmoji(text) || ' '
          ),
        )}
      </I18nText>
      {link ? <LinkPreview url={link} /> : null}
    </Pressable>
  );
}

const styles = createStyle({
  content: {padding: 12, cursor: 'auto'},
  text: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
});

import {ScrollView, View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {FootBar} from '@/app/components/kit/foot-bar/FootBar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import coin from '@/art/badge/coin.svg';
import {Picture} from '@/platform/Picture';
import {CoinRules, type CoinRule} from '../coinRules';
import {FoldRow} from './FoldRow';

const CoinRuleItem = ({rule: {icon, title, subtitle, info, amount}}: {rule: CoinRule}) => (
  <FoldRow
    head={
      <>
        <Picture source={icon} style={styles.icon} />
        <Text style={styles.title}>{title}</Text>
        {amount === undefined ? (
          <Text style={styles.subtitle}>{subtitle}</Text>
        ) : (
          <View style={styles.coins}>
            <Picture source={coin} label="金币" style={styles.coin} />
            <I18nText isBold style={styles.amount}>
              {amount}
            </I18nText>
          </View>
        )}
      </>
    }>
    <View style={styles.info}>
      {info.map(line => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </View>
  </FoldRow>
);

/** How a child earns coins. */
export const CoinRulePage = () => (
  <BasePage showContent navBarProps={{title: '金币规则'}}>
    <ScrollView>
      {CoinRules.filter(({title}) => title).map(rule => (
        <View key={rule.title}>
          <CoinRuleItem rule={rule} />
          <View style={styles.rule} />
        </View>
      ))}
    </ScrollView>
    <FootBar>
      <TouchableOpacity role="link" style={styles.link} onPress={() => void navigate('FaqPage')}>
        <Text style={styles.linkText}>
          点击这里了解《<Text style={styles.linkTitle}>兑换须知</Text>》
        </Text>
      </TouchableOpacity>
    </FootBar>
  </BasePage>
);

const styles = createStyle({
  icon: {width: 36, height: 36},
  title: {flex: 1, fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
  subtitle: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  coins: {flexDirection: 'row', alignItems: 'center', gap: 4},
  coin: {width: 16, height: 16},
  amount: {fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: theme.text_color_strong},
  info: {gap: 4, paddingLeft: 64, paddingRight: 16, paddingBottom: 20},
  line: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  rule: {...theme.fine_line, marginLeft: 64},
  link: {ext: ['center'], flex: 1, minHeight: 44},
  linkText: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  linkTitle: {fontWeight: 'bold', color: theme.brandPrimary},
});

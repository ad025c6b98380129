import {ScrollView, View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {FoldRow} from './FoldRow';

const FAQ = [
  {
    id: 1,
    question: '多久可以发货？',
    answer: '确认兑换后一周内发货，可在「我的-物流包裹」中查询发货状态。',
  },
  {
    id: 2,
    question: '使用什么快递？',
    answer: `澜朵商品默认使用申通或百世汇通快递。如需使用顺丰快递可联系客服修改但需收件方承担到付运费噢。
暂不支持中国大陆以外地区的快递寄送服务噢，详情可咨询澜朵客服确认。`,
  },
  {
    id: 3,
    question: '发货后发现兑错产品了是否可以更换？',
    answer: '商品开始出库后非质量问题不退不换，请在兑换时务必确认清楚所需产品噢。',
  },
  {
    id: 4,
    question: '收到货后发现商品有损坏怎么办？',
    answer:
      '收到货后请第一时间拍照包装盒和商品盒图片联系客服处理。若包装完好但商品自身破损的，可联系澜朵客服免费退换；若包装损坏导致商品损坏的，请联系物流公司处理。',
  },
];

/** What parents ask before they exchange coins. */
export const FaqPage = () => (
  <BasePage showContent navBarProps={{title: '金币规则'}}>
    <ScrollView>
      {FAQ.map(({id, question, answer}) => (
        <View key={id}>
          <FoldRow
            head={
              <Text style={styles.question}>
                <Text style={styles.number}>Q{id}</Text>. {question}
              </Text>
            }>
            <Text style={styles.answer}>{answer}</Text>
          </FoldRow>
          <View style={styles.rule} />
        </View>
      ))}
    </ScrollView>
  </BasePage>
);

const styles = createStyle({
  question: {
    flex: 1,
    paddingVertical: 14,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: 'bold',
    color: theme.text_color_strong,
  },
  number: {color: theme.brandPrimary},
  answer: {
    paddingLeft: 16,
    paddingRight: 48,
    paddingBottom: 16,
    fontSize: 14,
    lineHeight: 22,
    color: theme.text_color_normal,
  },
  rule: {...theme.fine_line, marginLeft: 16},
});

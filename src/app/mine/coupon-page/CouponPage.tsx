import {useState} from 'react';
import {ScrollView} from 'react-native';
import {BasePage} from '@/app/components/base-page/BasePage';
import {EmptyPage} from '@/app/components/empty-page/EmptyPage';
import {GoLoginPage} from '@/app/components/go-login-page/GoLoginPage';
import {useFetch} from '@/app/components/hooks/useFetch';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {theme} from '@/app/components/theme/theme';
import {TouchableOpacity} from '@/app/components/touchable-opacity/TouchableOpacity';
import {FIREBASE_SCREEN_COUPONS} from '@/constants/analytics';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {useIsLogin} from '@/models/passport/tokenModel';
import {productCouponModel} from '@/models/product/productCouponModel';
import {CouponItem} from './CouponItem';
import {hasEnded} from './coupons';

const MOST_SHOWN = 100;

function Coupons() {
  const {coupon: text} = useText();
  const coupons = useModel(productCouponModel);
  const [isExpanded, setExpanded] = useState(false);
  const usable = coupons.filter(one => !hasEnded(one));
  const ended = coupons.filter(hasEnded);
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {usable.length === 0 && !isExpanded && (
        <EmptyPage emptyTitle={text.emptyTitle} backgroundColor="transparent" style={styles.empty} />
      )}
      {usable.map(one => (
        <CouponItem key={one.id} data={one} />
      ))}
      {isExpanded && (
        <Text role="heading" style={styles.heading}>
          {text.expiredCoupon}
        </Text>
      )}
      {isExpanded && ended.map(one => <CouponItem key={one.id} data={one} />)}
      {!isExpanded && ended.length > 0 && (
        <TouchableOpacity style={styles.more} onPress={() => setExpanded(true)}>
          <Text style={styles.moreTitle}>{text.viewExpired}</Text>
        </TouchableOpacity>
      )}
    </ScrollView>
  );
}

/** The family's coupons for classes: those to use, and on demand those that are over. */
export function CouponPage() {
  const {mine} = useText();
  const isLogin = useIsLogin();
  const {fetchState} = useFetch(isLogin ? () => productCouponModel.getProductCoupons(1, MOST_SHOWN) : undefined);
  return (
    <BasePage
      {...(isLogin ? fetchState : {showContent: true})}
      firebaseScreen={FIREBASE_SCREEN_COUPONS}
      navBarProps={{title: mine.coupons}}
      contentContainerStyle={styles.page}>
      {isLogin ? <Coupons /> : <GoLoginPage />}
    </BasePage>
  );
}

const styles = createStyle({
  page: {backgroundColor: theme.fill_page},
  list: {flexGrow: 1, paddingTop: 4, paddingBottom: 12},
  empty: {flex: 1, minHeight: 320},
  heading: {marginTop: 16, marginHorizontal: 16, fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  // It stands at the foot of the page, or after the last of many coupons.
  more: {ext: ['center'], minHeight: 44, marginTop: 'auto', paddingTop: 12, paddingHorizontal: 16},
  moreTitle: {fontSize: 14, lineHeight: 22, color: theme.text_color_medium, textAlign: 'center'},
});

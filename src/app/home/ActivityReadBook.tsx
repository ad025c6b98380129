import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {navigate} from '@/app/navigation/navigate';
import {countryIsCn} from '@/constants/countries';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {productModel} from '@/models/product/productModel';
import {deviceMs} from '@/utils/clock';
import {HomeHeading} from './HomeHeading';

/** The picture books for classes at school. */
export const READ_BOOK_PRODUCT = '2719';
const READ_BOOK_ENDS = new Date('2022-09-01T00:00:00').getTime();

/** Leads to the picture books for classes at school, for those who have bought them and while they are sold. */
export function ActivityReadBook() {
  const text = useText();
  const total = useModel(productModel, product => product.total);
  if (!total || !countryIsCn() || deviceMs() > READ_BOOK_ENDS) return null;
  return (
    <TouchableOpacity style={styles.readBook} onPress={() => navigate('HomeActivityReadBookPage')}>
      <HomeHeading title={text.home.offlineReadBook} />
    </TouchableOpacity>
  );
}

const styles = createStyle({readBook: {marginBottom: 32}});

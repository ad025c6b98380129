import {countryIsCn} from '@/constants/countries';
import {createStyle} from '@/app/components/kit/style/createStyle';
import nameLatin from '@/art/brand/name-latin.svg';
import nameZh from '@/art/brand/name-zh.svg';
import {isZh} from '@/localization/language';
import {Picture} from '@/platform/Picture';

/** The app's name at the end of the tab. */
export const HomeFooter = () => (
  <Picture
    source={isZh() ? nameZh : nameLatin}
    style={[styles.name, isZh() && styles.nameZh, countryIsCn() && styles.nearContacts]}
  />
);

const styles = createStyle({
  name: {alignSelf: 'center', width: 60, height: 22, marginTop: 8, marginBottom: 40},
  nameZh: {width: 98},
  nearContacts: {marginBottom: 20},
});

import Check from 'lucide-react-native/icons/check';
import {View} from 'react-native';
import {GENDER_BOY, GENDER_GIRL} from '@/app/components/family/avatar/Avatar';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {RadioMark} from '@/app/components/kit/radio-mark/RadioMark';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import boy from '@/art/avatar/boy.svg';
import girl from '@/art/avatar/girl.svg';
import {t} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';

const GENDERS = [
  {title: 'common.boy', value: GENDER_BOY, picture: boy},
  {title: 'common.girl', value: GENDER_GIRL, picture: girl},
] as const;

type Props = {
  gender: number;
  onChange: (gender: number) => void;
  /** `large` portraits are the main thing of their page. */
  size?: 'small' | 'large';
};

export const GenderSelect = ({gender, onChange, size = 'small'}: Props) => (
  <View role="radiogroup" style={[styles.genders, size === 'large' && styles.wide]}>
    {GENDERS.map(({title, value, picture}) => {
      const isChosen = value === gender;
      return (
        <TouchableOpacity
          key={value}
          role="radio"
          aria-checked={isChosen}
          style={styles.gender}
          onPress={() => onChange(value)}>
          {size === 'large' ? (
            <View style={[styles.frame, isChosen && styles.chosenFrame]}>
              <Picture source={picture} style={[styles.large, !isChosen && styles.paler]} />
            </View>
          ) : (
            <Picture source={picture} style={[styles.small, !isChosen && styles.pale]} />
          )}
          <View style={styles.words}>
            {size === 'large' ? (
              <RadioMark size={20} isChosen={isChosen} />
            ) : (
              <View style={[styles.ring, isChosen && styles.tick]}>
                {isChosen && <LineIcon icon={Check} size={12} thickness={4} color={theme.text_color_inverse} />}
              </View>
            )}
            <Text style={[styles.title, size === 'large' && styles.largeTitle, isChosen && styles.chosenTitle]}>
              {t(title)}
            </Text>
          </View>
        </TouchableOpacity>
      );
    })}
  </View>
);

const styles = createStyle({
  genders: {flexDirection: 'row', justifyContent: 'center', gap: 32},
  wide: {gap: 44},
  gender: {alignItems: 'center', minWidth: 100},
  small: {width: 64, height: 64, borderRadius: 32, overflow: 'hidden'},
  pale: {opacity: 0.5},
  frame: {padding: 4, borderRadius: 44, backgroundColor: theme.fill_normal},
  chosenFrame: {backgroundColor: theme.brandPrimary},
  large: {width: 80, height: 80, borderRadius: 40, overflow: 'hidden'},
  paler: {opacity: 0.45},
  words: {flexDirection: 'row', alignItems: 'center', marginTop: 8},
  ring: {
    ext: ['center'],
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: theme.text_color_disabled,
  },
  tick: {borderWidth: 0, backgroundColor: theme.brandPrimary},
  title: {marginLeft: 6, fontSize: 14, lineHeight: 22, color: theme.text_color_weak},
  largeTitle: {fontSize: 16, color: theme.text_color_normal},
  chosenTitle: {color: theme.text_color_strong},
});

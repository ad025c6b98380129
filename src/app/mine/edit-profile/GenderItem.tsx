import Check from 'lucide-react-native/icons/check';
import {View, type ImageSourcePropType} from 'react-native';
import {GENDER_BOY, GENDER_GIRL} from '@/app/components/avatar/Avatar';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import boy from '@/art/avatar/boy.svg';
import girl from '@/art/avatar/girl.svg';
import {t, type TextKey} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';

type GenderChoice = {title: TextKey; value: number; picture: ImageSourcePropType};

export const GENDERS: GenderChoice[] = [
  {title: 'common.boy', value: GENDER_BOY, picture: boy},
  {title: 'common.girl', value: GENDER_GIRL, picture: girl},
];

type Props = {info: GenderChoice; /** The chosen one. */ gender: number; onPress: (gender: number) => void};

export function GenderItem({info: {title, value, picture}, gender, onPress}: Props) {
  const isChosen = value === gender;
  return (
    <TouchableOpacity role="radio" aria-checked={isChosen} style={styles.item} onPress={() => onPress(value)}>
      <Picture source={picture} style={[styles.picture, !isChosen && styles.pale]} />
      <View style={styles.words}>
        <View style={[styles.ring, isChosen && styles.tick]}>
          {isChosen && <LineIcon icon={Check} size={12} thickness={4} color={theme.text_color_inverse} />}
        </View>
        <Text style={[styles.title, isChosen && styles.chosenTitle]}>{t(title)}</Text>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  item: {alignItems: 'center', minWidth: 100},
  picture: {width: 64, height: 64, borderRadius: 32, overflow: 'hidden'},
  pale: {opacity: 0.5},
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
  chosenTitle: {color: theme.text_color_strong},
});

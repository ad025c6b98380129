import Pencil from 'lucide-react-native/icons/pencil';
import {ActivityIndicator, View} from 'react-native';
import {navigate} from '@/app/navigation/navigate';
import vipBadge from '@/art/badge/vip.svg';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {getAge, isKnownBirthday} from '@/utils/dates';
import type {FetchState} from '../../kit/base-page/BasePage';
import {LineIcon} from '../../kit/icon/LineIcon';
import {createStyle} from '../../kit/style/createStyle';
import {I18nText} from '../../kit/text/I18nText';
import {Text} from '../../kit/text/Text';
import {theme} from '../../kit/theme/theme';
import {TouchableOpacity} from '../../kit/touchable-opacity/TouchableOpacity';
import {LoginTouchableOpacity} from '../../sign-in/LoginTouchableOpacity';
import {Avatar} from '../avatar/Avatar';
import {ChildSwitchButton} from './ChildSwitchButton';
import {useShownChild} from './useShownChild';

/** Invites a parent to sign in. */
export function GuestUserCard() {
  const text = useText();
  return (
    <LoginTouchableOpacity checkLogin style={styles.card}>
      <Avatar imageStyle={styles.avatar} />
      <View style={styles.words}>
        <Text style={styles.name}>{text.mine.login}</Text>
        <Text style={styles.detail}>{text.mine.loginDetail}</Text>
      </View>
    </LoginTouchableOpacity>
  );
}

/** Stands in for a child whose record has not come. */
function UnknownUserCard({showNetError, onRetryFetchData}: FetchState) {
  const text = useText();
  return (
    <View style={styles.card}>
      <Avatar imageStyle={styles.avatar} />
      {showNetError ? (
        <TouchableOpacity style={styles.words} onPress={onRetryFetchData}>
          <Text style={styles.fault}>{text.common.netError}</Text>
        </TouchableOpacity>
      ) : (
        <View style={[styles.words, styles.wait]}>
          <ActivityIndicator color={theme.text_color_disabled} />
        </View>
      )}
    </View>
  );
}

/** Who learns here: picture, name and age. A tap leads to the profile unless `onlyDisplay` is set. */
export function UserInfoCard({onlyDisplay = false}: {onlyDisplay?: boolean}) {
  const text = useText();
  const {child, isGuest, ...fetchState} = useShownChild();
  if (isGuest) return <GuestUserCard />;
  if (!child) return <UnknownUserCard {...fetchState} />;

  const {headerSmall, gender, birthday, vip} = child;
  const name = child.localNickname || child.nickname;
  const age = getAge(birthday);
  const detail = isKnownBirthday(birthday)
    ? `${age}${age > 1 ? text.mine.yearsOld : text.mine.yearOld}`
    : text.mine.completeProfile;
  return (
    <View style={styles.card}>
      <Avatar
        avatarUri={headerSmall}
        gender={gender}
        isAdd={!headerSmall}
        autoUpload={!onlyDisplay}
        imageStyle={styles.avatar}
      />
      <TouchableOpacity disabled={onlyDisplay} style={styles.words} onPress={() => navigate('EditProfilePage')}>
        <View style={styles.line}>
          {name ? (
            <I18nText isBold numberOfLines={1} style={[styles.name, styles.shortName]}>
              {name}
            </I18nText>
          ) : (
            <Text style={styles.name}>{text.profile.nickname}</Text>
          )}
          {Boolean(vip) && <Picture source={vipBadge} style={styles.vip} label="VIP" />}
        </View>
        <View style={styles.line}>
          <Text style={styles.detail}>{detail}</Text>
          {!onlyDisplay && <LineIcon icon={Pencil} size={16} color={theme.text_color_weak} style={styles.pencil} />}
        </View>
      </TouchableOpacity>
      {!onlyDisplay && <ChildSwitchButton />}
    </View>
  );
}

const styles = createStyle({
  card: {flexDirection: 'row', alignItems: 'center', minHeight: 112, paddingHorizontal: 20, paddingVertical: 16},
  avatar: {width: 80, height: 80, borderRadius: 40},
  words: {flex: 1, justifyContent: 'center', minWidth: 0, minHeight: 80, marginHorizontal: 16},
  line: {flexDirection: 'row', alignItems: 'center'},
  name: {flexShrink: 1, fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: theme.text_color_strong},
  shortName: {maxWidth: 101},
  vip: {width: 32, height: 16, marginLeft: 8},
  detail: {flexShrink: 1, marginTop: 4, fontSize: 14, lineHeight: 22, color: theme.text_color_weak},
  wait: {alignItems: 'flex-start'},
  fault: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  pencil: {marginTop: 4, marginLeft: 4},
});

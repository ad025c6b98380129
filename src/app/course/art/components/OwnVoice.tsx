import {View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {useModel} from '@/models/core/Model';
import {userModel} from '@/models/user/userModel';
import type {SoundFile} from '@/utils/recorder';
import {ArtVoice} from './ArtVoice';

/** The child's avatar, and beside it what the child says about its picture. */
export function OwnVoice({source}: {source: string | SoundFile}) {
  const {headerSmall, gender} = useModel(userModel);
  return (
    <View style={styles.row}>
      <Avatar avatarUri={headerSmall} gender={gender} imageStyle={styles.face} />
      <View style={styles.voice}>
        <ArtVoice source={source} />
      </View>
    </View>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  face: {width: 40, height: 40, borderRadius: 20, borderWidth: 2, borderColor: theme.fill_base},
  voice: {width: 204},
});

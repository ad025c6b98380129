import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {VoicePill} from '@/app/components/kit/voice-pill/VoicePill';
import {RecordButton} from '@/app/components/sounds/speech/RecordButton';
import {useModel} from '@/models/core/Model';
import {userModel} from '@/models/user/userModel';
import type {SoundFile} from '@/utils/recorder';
import {AnswerBox, type SectionProps} from './AnswerBox';
import {voiceLengthLabel} from './voiceLength';

type Props = SectionProps<string | SoundFile> & {
  recorder: Pick<ComponentProps<typeof RecordButton>, 'isRecording' | 'isBusy' | 'seconds' | 'onPress'>;
};

/** The child's voice, which a new recording replaces. */
export function SoundUploadSection({answer, isCommented, onDelete, recorder}: Props) {
  const {headerSmall, gender} = useModel(userModel);
  return (
    <AnswerBox hasAnswer={answer !== undefined} onDelete={onDelete}>
      {answer !== undefined && (
        <View style={styles.row}>
          <Avatar avatarUri={headerSmall} gender={gender} imageStyle={styles.face} />
          <View style={styles.voice}>
            <VoicePill source={answer} toLabel={voiceLengthLabel} frameMs={400} disabled={recorder.isRecording} />
          </View>
        </View>
      )}
      {!isCommented && <RecordButton {...recorder} size={60} ringSize={74} hasRecording={answer !== undefined} />}
    </AnswerBox>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8},
  face: {width: 44, height: 44, borderRadius: 22, borderWidth: 2, borderColor: theme.fill_base},
  voice: {width: 204},
});

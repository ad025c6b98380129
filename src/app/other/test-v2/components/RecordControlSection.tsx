import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {RecordButton} from '@/app/components/sounds/speech/RecordButton';

export type Recorder = Pick<ComponentProps<typeof RecordButton>, 'isRecording' | 'isBusy' | 'onPress'>;

/** The child speaks its answer. */
export const RecordControlSection = ({isRecording, isBusy, onPress}: Recorder) => (
  <View style={styles.section}>
    <RecordButton isRecording={isRecording} isBusy={isBusy} size={64} ringSize={82} onPress={onPress} />
    <Text style={styles.tip}>{isRecording ? '点击结束录音' : '点击开始录音'}</Text>
  </View>
);

const styles = createStyle({
  section: {ext: ['center'], gap: 4},
  tip: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
});

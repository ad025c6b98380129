import Camera from 'lucide-react-native/icons/camera';
import {fileOfPicked, type AnswerFile} from '@/app/components/answers/answer-files/answerFile';
import {showImagePicker} from '@/app/components/answers/imagePicker';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {Picture} from '@/platform/Picture';
import {AnswerBox, type SectionProps} from './AnswerBox';
import {PickIcon} from './PickIcon';

type Props = SectionProps<string> & {onPicked: (file: AnswerFile) => void};

/** A photo of what the child has made. */
export function ImageUploadSection({answer, isCommented, onDelete, onPicked}: Props) {
  const pick = () =>
    showImagePicker(result => {
      if (!result.didCancel && result.error === undefined) onPicked(fileOfPicked(result, result.type || 'image/jpeg'));
    });
  return (
    <AnswerBox hasAnswer={answer !== undefined} onDelete={onDelete}>
      {answer === undefined ? (
        <TouchableOpacity aria-label="上传照片" disabled={isCommented} style={styles.empty} onPress={pick}>
          <PickIcon icon={Camera} />
        </TouchableOpacity>
      ) : (
        <Picture source={{uri: answer}} fit="cover" label="照片" style={styles.picture} />
      )}
    </AnswerBox>
  );
}

const styles = createStyle({
  empty: {ext: ['center'], width: '100%', height: '100%'},
  picture: {width: '100%', height: '100%'},
});

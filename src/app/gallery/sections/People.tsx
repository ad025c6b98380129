import {CommentRow} from '@/app/components/classes/CommentRow';
import {TeacherRow} from '@/app/components/classes/teacher-row/TeacherRow';
import {Avatar, GENDER_GIRL} from '@/app/components/family/avatar/Avatar';
import {RowButton} from '@/app/components/kit/row-button/RowButton';
import {SpeechBubble} from '@/app/components/kit/speech-bubble/SpeechBubble';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import {VoicePill} from '@/app/components/kit/voice-pill/VoicePill';
import {useText} from '@/localization/catalogue';
import {Sample} from '../Sample';

export function People() {
  const text = useText();
  const open = () => Toast.show('Emma');
  const teacher = <Avatar isTeacher imageStyle={styles.face} />;
  const girl = <Avatar gender={GENDER_GIRL} imageStyle={styles.face} />;
  return (
    <>
      <Sample title="TeacherRow" style={styles.list}>
        <TeacherRow
          teacher={{nickname: 'Emma'}}
          rating={4.98}
          button={<RowButton title={text.lessonStatus.book} onPress={() => Toast.show(text.lessonStatus.book)} />}
          onPress={open}
        />
        <TeacherRow
          teacher={{nickname: 'Maria Fernanda Gutiérrez de la Cruz'}}
          button={<RowButton kind="booked" title={text.lessonStatus.booked} />}
          onPress={open}
        />
      </Sample>
      <Sample title="CommentRow">
        <CommentRow
          author={{name: '서연', gender: GENDER_GIRL}}
          stars={4}
          text="She waits until the shy ones speak too."
          date="2026-12-20"
        />
        <CommentRow author={{name: 'Emma', isTeacher: true}} text="小雨今天很主动，请继续保持！" />
      </Sample>
      <Sample title="VoicePill">
        <VoicePill source="/sounds/great.mp3" />
        <VoicePill isFilled countsDown source="/sounds/great.mp3" toLabel={seconds => `${seconds.toFixed(1)}"`} />
        <VoicePill disabled source="/sounds/great.mp3" widthOf={seconds => 100 + 4 * seconds} />
      </Sample>
      <Sample title="SpeechBubble in a chat" style={styles.chat}>
        <SpeechBubble face={teacher} name={text.message.customerServiceChat} text="您好，请问有什么可以帮您？" />
        <SpeechBubble
          isOwn
          face={girl}
          text="Can we move our class on Thursday to the weekend, in the morning if possible?"
        />
      </Sample>
      <Sample title="SpeechBubble in an exercise">
        <SpeechBubble isExercise face={teacher} text="How old are you?" />
        <SpeechBubble isExercise isOwn face={girl} text="I am seven." />
      </Sample>
    </>
  );
}

const styles = createStyle({
  list: {gap: 0, padding: 0, overflow: 'hidden'},
  face: {width: 40, height: 40, borderRadius: 20},
  chat: {backgroundColor: theme.border_color},
});

import FileMusic from 'lucide-react-native/icons/file-music';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import {PianoNoteSheet} from '@/app/components/lessons/piano-class/PianoNoteSheet';
import {navigate} from '@/app/navigation/navigate';
import {CardLink} from '../components/schedule-card/CardLink';
import type {BookedLinkProps} from './BookedLinks';
import {PianoScoreSheet} from './PianoScoreSheet';

/** Leads to the scores that the child will play in the class. */
export function ScoresLink({appointment, show}: BookedLinkProps) {
  const {id, books} = appointment;
  const hasScores = Boolean(books?.length);
  const press = () => {
    if (hasScores) show(remove => <PianoScoreSheet appointmentId={id} onClose={remove} />);
    else navigate('AddScorePage', {appointmentId: id});
  };
  return <CardLink icon={FileMusic} title="添加乐谱" isQuiet={hasScores} onPress={press} />;
}

/** Leads to what the parent wishes for the class. */
export function RequirementLink({appointment, show}: BookedLinkProps) {
  const {id, note} = appointment;
  const press = () => show(remove => <PianoNoteSheet appointmentId={id} note={note} onClose={remove} />);
  return <CardLink icon={MessageSquareText} title="课程要求" isQuiet={Boolean(note)} onPress={press} />;
}

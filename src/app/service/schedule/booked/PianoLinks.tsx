import FileMusic from 'lucide-react-native/icons/file-music';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import {PianoNoteSheet} from '@/app/components/piano-class/PianoNoteSheet';
import {navigate} from '@/app/root/navigation';
import {CardLink} from '../components/schedule-card/CardLink';
import {useCardOverlay} from '../components/schedule-card/useCardOverlay';
import type {BookedLinkProps} from './BookedLinks';
import {PianoScoreSheet} from './PianoScoreSheet';

/** Leads to the scores that the child will play in the class. */
export function ScoresLink({appointment}: Pick<BookedLinkProps, 'appointment'>) {
  const show = useCardOverlay();
  const {id, books = []} = appointment;
  const press = () => {
    if (books.length === 0) navigate('AddScorePage', {appointmentId: id});
    else show(remove => <PianoScoreSheet appointmentId={id} onClose={remove} />);
  };
  return <CardLink icon={FileMusic} title="添加乐谱" isQuiet={books.length > 0} onPress={press} />;
}

/** Leads to what the parent wishes for the class. */
export function RequirementLink({appointment}: Pick<BookedLinkProps, 'appointment'>) {
  const show = useCardOverlay();
  const {id, note} = appointment;
  const press = () => show(remove => <PianoNoteSheet appointmentId={id} note={note} onClose={remove} />);
  return <CardLink icon={MessageSquareText} title="课程要求" isQuiet={Boolean(note)} onPress={press} />;
}

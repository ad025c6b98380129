import {Avatar} from '../../../family/avatar/Avatar';
import {SpeechBubble} from '../../../kit/speech-bubble/SpeechBubble';
import {dialogueStyles} from './dialogueStyles';

/** What the partner says. */
export const DialogueQuestion = ({sentence}: {sentence: string}) => (
  <SpeechBubble
    isExercise
    face={<Avatar isTeacher imageStyle={dialogueStyles.face} />}
    text={sentence}
    style={dialogueStyles.bubble}
  />
);

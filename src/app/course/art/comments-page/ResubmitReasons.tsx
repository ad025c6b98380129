import {Text} from '@/app/components/kit/text/Text';
import type {CommentTeacherRecord} from '@/models/art/artRecords';
import {CommentsHeader} from './CommentsHeader';
import {reasonLines} from './reasonLines';
import {commentText} from './commentText';

type Props = {teacher: CommentTeacherRecord; reason?: string; otherReason?: string};

/** Why the teacher asks for the picture again. */
export const ResubmitReasons = ({teacher, reason, otherReason}: Props) => (
  <>
    <CommentsHeader {...teacher} />
    <Text style={commentText}>
      {['提交的作品有如下问题，请调整下后，重新提交给老师点评噢：', ...reasonLines(reason, otherReason)].join('\n')}
    </Text>
  </>
);

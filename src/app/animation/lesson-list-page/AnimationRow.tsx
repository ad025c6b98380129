import BookOpen from 'lucide-react-native/icons/book-open';
import CirclePlay from 'lucide-react-native/icons/circle-play';
import {PlayMark} from '@/app/components/kit/play-mark/PlayMark';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {enterRecordedClass} from '@/app/components/lessons/video-lessons/enterRecordedClass';
import {FooterButton, FooterDivider} from '@/app/components/lessons/video-lessons/FooterButton';
import type {VideoRow} from '@/app/components/lessons/video-lessons/videoRows';
import {StarterTestButton, TestButton} from '@/app/components/lessons/video-lessons/TestButtons';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {AnimationType} from '@/constants/animation';
import {CourseId} from '@/constants/courses';
import {useText} from '@/localization/catalogue';
import type {LessonRoomRecord} from '@/models/lesson/lessonRecords';
import {CoverCard} from './CoverCard';

type Props = {
  row: VideoRow;
  type: AnimationType;
  /** The recorded classes of the lesson: the first with a foreign teacher, the second with a Chinese one. */
  recordings: readonly LessonRoomRecord[];
  onPlay: (row: VideoRow) => void;
};

const play = ({courseId, lessonId, videoIndex}: LessonRoomRecord) =>
  enterRecordedClass({courseId, lessonId, videoIndex, location: 'textbookVideo'});

type RecordingProps = {kind: 'enVideoCourse' | 'cnVideoCourse'; recording: LessonRoomRecord; isSmall?: boolean};

function RecordingButton({kind, recording, isSmall}: RecordingProps) {
  const title = useText().animation[kind];
  return <FooterButton icon={CirclePlay} title={title} isSmall={isSmall} onPress={() => play(recording)} />;
}

function BookRow({row, recordings: [foreign, chinese]}: Props) {
  const {push} = usePageNavigation();
  const {bookId} = row;
  return (
    <CoverCard
      row={row}
      mark={<PlayMark icon={BookOpen} />}
      imageStyle={styles.bookPicture}
      onPress={bookId === undefined ? undefined : () => push('PictureBookCoverPage', {id: bookId})}
      footer={
        foreign && (
          <>
            <RecordingButton kind="enVideoCourse" recording={foreign} />
            {chinese && (
              <>
                <FooterDivider />
                <RecordingButton kind="cnVideoCourse" recording={chinese} />
              </>
            )}
          </>
        )
      }
    />
  );
}

/** Phonics are practised with a video. */
const WITH_PREVIEW_VIDEO: readonly number[] = [CourseId.PhonicsLevel1, CourseId.PhonicsLevel2];

function ClassRow({row, recordings: [foreign, chinese]}: Props) {
  const {courseId, lessonId, isReview} = row;
  const showPreviewVideo = WITH_PREVIEW_VIDEO.includes(courseId);
  // Three buttons share the line.
  const isSmall = chinese !== undefined && !isReview;
  return (
    <CoverCard
      row={row}
      mark={foreign && <PlayMark />}
      onPress={foreign && (() => play(foreign))}
      footer={
        <>
          {chinese && (
            <>
              <RecordingButton isSmall={isSmall} kind="cnVideoCourse" recording={chinese} />
              <FooterDivider />
            </>
          )}
          {!isReview && (
            <>
              <TestButton
                isSmall={isSmall}
                kind="preview"
                courseId={courseId}
                lessonId={lessonId}
                showPreviewVideo={showPreviewVideo}
              />
              <FooterDivider />
            </>
          )}
          <TestButton isSmall={isSmall} kind="review" courseId={courseId} lessonId={lessonId} />
        </>
      }
    />
  );
}

/** A lesson or a video of an animation course. The kind of the course decides what the row shows and opens. */
export function AnimationRow(props: Props) {
  const {row, type, onPlay} = props;
  if (type === AnimationType.Book) return <BookRow {...props} />;
  if (type === AnimationType.Classroom) return <ClassRow {...props} />;
  const hasTest = type === AnimationType.Video;
  return (
    <CoverCard
      row={row}
      mark={hasTest && row.videoUri ? <PlayMark /> : null}
      onPress={row.videoUri ? () => onPlay(row) : undefined}
      footer={hasTest && !row.isReview && <StarterTestButton courseId={row.courseId} lessonId={row.lessonId} />}
    />
  );
}

const styles = createStyle({
  // A book's upright cover is cut to its middle, where its hero stands.
  bookPicture: {top: -4, height: 'auto', aspectRatio: 291 / 340, transform: [{translateY: '-38%'}]},
});

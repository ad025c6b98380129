import {memo} from 'react';
import {navigate} from '@/app/navigation/navigate';
import type {Routes} from '@/app/navigation/routeTable';
import {useModel} from '@/models/core/Model';
import {pianoCourseProgressModel} from '@/models/piano/pianoCourseProgressModel';
import type {PianoBookRecord} from '@/models/piano/pianoRecords';
import {CoverRow} from '../components/CoverRow';
import {FinishedMark} from '../components/FinishedMark';
import {PieceCount} from '../components/PieceCount';

type Props = Omit<Routes['BookDetailPage'], 'id'> & {book: PianoBookRecord};

/** A book of the library. */
export const BookRow = memo(function BookRow({
  book: {id, name, logoUri, scoresCount},
  appointmentId,
  scoreType,
  collectionId,
}: Props) {
  const isFinished = useModel(pianoCourseProgressModel, ({booksProgress}) => (booksProgress[id]?.progress ?? 0) >= 1);
  return (
    <CoverRow
      url={logoUri}
      name={name}
      onPress={() => void navigate('BookDetailPage', {id, appointmentId, scoreType, collectionId})}>
      {isFinished ? <FinishedMark hasText /> : <PieceCount count={scoresCount} />}
    </CoverRow>
  );
});

import {memo} from 'react';
import {navigate} from '@/app/navigation/navigate';
import {SCORE_TYPE_PERSONAL} from '@/constants/pianoScores';
import {useModel} from '@/models/core/Model';
import {pianoCourseProgressModel} from '@/models/piano/pianoCourseProgressModel';
import type {PersonalScoreRecord} from '@/models/piano/pianoRecords';
import {CoverRow} from '../components/CoverRow';
import {FinishedMark} from '../components/FinishedMark';
import {ScoreToggle} from '../components/ScoreToggle';

type Props = {score: PersonalScoreRecord; appointmentId?: number};

/** A score that the family has uploaded. */
export const OwnScoreRow = memo(function OwnScoreRow({score: {id, title, scoreUris}, appointmentId}: Props) {
  const isFinished = useModel(pianoCourseProgressModel, ({scoresProgress}) => scoresProgress[id]?.status === 1);
  const choice = {scoreType: SCORE_TYPE_PERSONAL, collectionId: 0, bookId: 0, scoreId: id};
  return (
    <CoverRow
      isPage
      url={scoreUris[0]}
      name={title}
      button={appointmentId !== undefined && <ScoreToggle appointmentId={appointmentId} name={title} score={choice} />}
      onPress={() => void navigate('UploadScorePage', {scoreId: id, appointmentId})}>
      {isFinished && <FinishedMark hasText />}
    </CoverRow>
  );
});

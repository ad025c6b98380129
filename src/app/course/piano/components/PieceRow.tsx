import {memo} from 'react';
import {View} from 'react-native';
import {ActionRow} from '@/app/components/kit/action-row/ActionRow';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {navigate} from '@/app/navigation/navigate';
import type {Routes} from '@/app/navigation/routeTable';
import {SCORE_TYPE_SYSTEM} from '@/constants/pianoScores';
import {useModel} from '@/models/core/Model';
import {pianoCourseProgressModel} from '@/models/piano/pianoCourseProgressModel';
import {FinishedMark} from './FinishedMark';
import {ScoreToggle} from './ScoreToggle';

type Props = Routes['ScoreDetailPage'] & {name: string};

/** A piece of the library. */
export const PieceRow = memo(function PieceRow({
  name,
  bookId,
  scoreId,
  scoreType = SCORE_TYPE_SYSTEM,
  collectionId,
  appointmentId,
}: Props) {
  const isFinished = useModel(pianoCourseProgressModel, ({scoresProgress}) => scoresProgress[scoreId]?.status === 1);
  const score = {scoreType, collectionId, bookId, scoreId};
  return (
    <ActionRow
      button={appointmentId !== undefined && <ScoreToggle appointmentId={appointmentId} name={name} score={score} />}
      style={styles.row}
      onPress={() => void navigate('ScoreDetailPage', {...score, appointmentId})}>
      {buttonWidth => (
        <View style={[styles.words, buttonWidth > 0 && {paddingRight: buttonWidth}]}>
          <I18nText numberOfLines={1} style={styles.name}>
            {name}
          </I18nText>
          {isFinished && <FinishedMark />}
        </View>
      )}
    </ActionRow>
  );
});

const styles = createStyle({
  row: {height: 66, paddingLeft: 16},
  words: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: theme.border_color,
  },
  name: {flexShrink: 1, fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
});

import {navigate} from '@/app/navigation/navigate';
import {isZh} from '@/localization/language';
import type {CourseRecord} from '@/models/course/courseRecords';
import {getLevelName} from '@/utils/lessonNames';
import {LevelCardList} from './LevelCardList';
import type {LevelListProps} from './LevelListPage';

const wordsOf = ({level, description, descriptionEn}: CourseRecord) => ({
  title: getLevelName(level),
  text: isZh() ? description : descriptionEn,
});

export function EloquenceLevelList({appId, seriesId, onLevelChange}: LevelListProps) {
  return (
    <LevelCardList
      appId={appId}
      seriesId={seriesId}
      wordsOf={wordsOf}
      onPress={({id}) => {
        onLevelChange(id);
        navigate('LessonListPage');
      }}
    />
  );
}

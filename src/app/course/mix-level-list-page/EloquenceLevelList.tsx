import {navigate} from '@/app/root/navigation';
import {useText} from '@/localization/catalogue';
import {isZh} from '@/localization/language';
import type {CourseRecord} from '@/models/course/records';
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
      title={useText().level.titleGeneral}
      levelsOf={catalogue => catalogue.filter(course => course.seriesId === seriesId && course.published)}
      wordsOf={wordsOf}
      onPress={({id}) => {
        onLevelChange(id);
        navigate('LessonListPage');
      }}
    />
  );
}

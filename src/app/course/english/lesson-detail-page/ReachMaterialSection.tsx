import {useState} from 'react';
import {View} from 'react-native';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {isFinished} from '@/app/components/lessons/lesson-actions/lessonState';
import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import {lessonActivityModel} from '@/models/lesson/lessonActivityModel';
import type {LessonProgressRecord, LessonRecord} from '@/models/lesson/lessonRecords';
import type {MaterialActivity} from '@/models/lesson/materialRecords';
import {isMaterial, MaterialButton} from './MaterialButton';

const SERIES = [CourseSeriesId.Reach, CourseSeriesId.Advance1v1];

async function load({id, keyActivityIds, chapter}: LessonRecord) {
  const seriesId = chapter?.course?.seriesId;
  if (!keyActivityIds?.length || seriesId === undefined || !SERIES.includes(seriesId)) return [];
  const {response} = await lessonActivityModel.getActivityById(id, keyActivityIds);
  return response.activities.filter(isMaterial);
}

type Props = {lessonInfo: LessonRecord; userLesson: LessonProgressRecord};

/** Songs, videos, books and texts, for children who have finished the lesson. */
export function ReachMaterialSection({lessonInfo, userLesson: {status}}: Props) {
  const [materials, setMaterials] = useState<MaterialActivity[]>([]);
  useFetch(() => load(lessonInfo), [lessonInfo], {onSuccess: setMaterials});
  const isOpen = isFinished(status) || status === LessonStatus.Reset;
  if (materials.length === 0) return null;
  return (
    <View style={styles.materials}>
      {materials.map(material => (
        <MaterialButton key={material.id} data={material} lessonId={lessonInfo.id} disabled={!isOpen} />
      ))}
    </View>
  );
}

const styles = createStyle({materials: {gap: 20, marginTop: 16}});

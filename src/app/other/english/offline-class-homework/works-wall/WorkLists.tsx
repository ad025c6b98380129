import {View} from 'react-native';
import {LoadingLayer} from '@/app/components/kit/loading/LoadingLayer';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {HOMEWORK_TYPE} from '@/constants/homework';
import type {ClassmateWork} from '@/models/lesson/classWorksModel';
import type {Wall} from './loadWall';
import {PictureWorkItem} from './PictureWorkItem';
import {SoundWorkItem} from './SoundWorkItem';
import {usePictureSize} from './usePictureSize';
import type {WorkItemProps} from './workItem';
import {coverOfWork, hasWork, inColumns} from './workKinds';

type Props = Pick<WorkItemProps, 'courseId' | 'lessonId' | 'homeworkType'> & {wall: Wall};

/** The child's own work and, below it, those of its classmates that are of the same kind. */
export function WorkLists({wall: {own, friends, students}, ...homework}: Props) {
  const shown = friends.filter(work => hasWork(work, homework.homeworkType));
  const covers = [...(own ? [own] : []), ...shown].map(work => coverOfWork(work, homework.homeworkType));
  const firstCover = usePictureSize(covers.find(Boolean));
  const item = (data: ClassmateWork) => ({...homework, data, studentInfo: students.get(data.studentId)});

  if (homework.homeworkType === HOMEWORK_TYPE.record)
    return (
      <View style={styles.cards}>
        {own && (
          <View style={styles.card}>
            <SoundWorkItem {...item(own)} isSelf />
          </View>
        )}
        {shown.length > 0 && (
          <View style={styles.card}>
            {shown.map((work, index) => (
              <View key={work.studentId}>
                {index > 0 && <View style={styles.line} />}
                <SoundWorkItem {...item(work)} />
              </View>
            ))}
          </View>
        )}
      </View>
    );
  return (
    <>
      <LoadingLayer animating={firstCover === undefined} inside style={styles.waiting} />
      {own && <PictureWorkItem {...item(own)} isSelf />}
      <View style={styles.columns}>
        {inColumns(shown).map((works, side) => (
          <View key={side} style={styles.column}>
            {works.map(work => (
              <PictureWorkItem key={work.studentId} {...item(work)} />
            ))}
          </View>
        ))}
      </View>
    </>
  );
}

const styles = createStyle({
  cards: {gap: 12},
  card: {borderRadius: 14, overflow: 'hidden', backgroundColor: theme.fill_base},
  line: {...theme.fine_line, marginLeft: 56, marginRight: 16},
  waiting: {minHeight: 240},
  columns: {flexDirection: 'row', gap: 9, paddingVertical: 8},
  column: {flex: 1, gap: 8, minWidth: 0},
});

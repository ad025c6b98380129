import {useContext, useMemo, useState} from 'react';
import {FlatList, View} from 'react-native';
import {useText} from '@/localization/catalogue';
import {userModel} from '@/models/user/userModel';
import {recommendTeacherModel, type RecommendTeacherRecord} from '@/models/teacher/recommendTeacherModel';
import {BasePage} from '../kit/base-page/BasePage';
import {useFetch} from '../kit/hooks/useFetch';
import {useSingleRun} from '../kit/hooks/useSingleRun';
import {Loading} from '../kit/loading/Loading';
import {createStyle} from '../kit/style/createStyle';
import {sendTeacherChange} from './sendBooking';
import {SheetBar} from './SheetBar';
import {ScheduleSheetContext, type SheetPageParams} from './sheetNavigation';
import {TeacherItem} from './TeacherItem';

type Props = SheetPageParams & Required<Pick<SheetPageParams, 'appointmentId'>>;

const keyOf = ({teacherId}: RecommendTeacherRecord) => String(teacherId);

/** Gives a booked class to another teacher who is free at its time. */
export function TeacherPage({
  appointmentId,
  teacher: present,
  scheduleBeginAt,
  lessonId,
  businessEntityId,
  durationId,
}: Props) {
  const text = useText();
  const {onClosePress} = useContext(ScheduleSheetContext);
  const [free, setFree] = useState<readonly RecommendTeacherRecord[]>([]);
  const {ready, fetchState} = useFetch(
    () =>
      recommendTeacherModel.fetchRecommendTeacher(
        lessonId,
        businessEntityId,
        userModel.state.locationId,
        scheduleBeginAt,
        undefined,
        durationId,
      ),
    [],
    {onSuccess: ({response}) => setFree(response.data.recommendationTeachersV2 ?? [])},
  );
  const others = useMemo(() => free.filter(({teacherId}) => teacherId !== present?.id), [free, present]);

  const {run: change} = useSingleRun(async (teacherId: number) => {
    const closing = onClosePress();
    const endWait = Loading.showInPage();
    try {
      await sendTeacherChange(appointmentId, teacherId);
    } finally {
      endWait();
    }
    await closing;
  });

  return (
    <View style={styles.page}>
      <SheetBar title={text.appointment.selectTeacher} />
      <BasePage
        isChildComponent
        {...fetchState}
        showEmpty={ready && others.length === 0}
        emptyPageProps={{emptyTitle: text.appointment.noTeacherSchedule}}>
        <FlatList
          data={others}
          keyExtractor={keyOf}
          renderItem={({item}) => <TeacherItem data={item} onPressAppointment={change} />}
        />
      </BasePage>
    </View>
  );
}

const styles = createStyle({page: {flex: 1}});

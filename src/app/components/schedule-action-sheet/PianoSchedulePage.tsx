import {useState} from 'react';
import {createPageCloser} from '@/app/navigation/openPage';
import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {APPOINTMENT_DURATIONS} from '@/constants/classTiming';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import type {LessonWithTeacher} from './bookWithTeacher';
import {NewTabBar} from './NewTabBar';
import {TeacherTimes} from './TeacherTimes';

/** Books a piano class with the chosen teacher, whose list closes once it is booked. */
export function PianoSchedulePage({appId = APP_IDS.PIANO, ...lesson}: LessonWithTeacher) {
  const text = useText();
  const [closePageBelow] = useState(createPageCloser);
  const {durationId} = lesson;
  const minutes = APPOINTMENT_DURATIONS.find(({id}) => id === durationId)?.value ?? '';
  return (
    <TeacherTimes
      lesson={{...lesson, appId}}
      heading={<NewTabBar data={[{id: 0, name: `${minutes}${text.appointment.minute}`}]} />}
      slots={{businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_piano, durationId}}
      daysAhead={1}
      getDuration={async () => durationId}
      onBooked={closePageBelow}
    />
  );
}

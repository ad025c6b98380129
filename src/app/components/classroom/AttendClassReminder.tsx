import {useEffect, useState} from 'react';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {classroomModel} from '@/models/classroom/classroomModel';
import {useModel} from '@/models/core/Model';
import {tokenModel, useSignIn} from '@/models/passport/tokenModel';
import {userModel} from '@/models/user/userModel';
import {ClassReminder} from './ClassReminder';

/** Calls the child to class for as long as it is mounted. Draws nothing. */
export function AttendClassReminder() {
  const [reminder] = useState(() => new ClassReminder());
  const signIn = useSignIn();
  const token = useModel(tokenModel, state => state.access_token);
  const appointments = useModel(appointmentModel);
  const timestampDiff = useModel(userModel, state => state.timestampDiff);
  const isEnter = useModel(classroomModel, state => state.isEnter);

  useEffect(() => () => reminder.forget(), [reminder, signIn]);
  useEffect(() => (token ? reminder.watch() : undefined), [reminder, token]);
  useEffect(() => reminder.review(), [reminder, token, appointments, timestampDiff, isEnter]);
  return null;
}

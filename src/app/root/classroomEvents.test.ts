import {DeviceEventEmitter} from 'react-native';
import {EVENT_EXIT_CLASSROOM, EVENT_START_CLASSROOM, EVENT_VIDEO_TO_TV} from '@/constants/events';
import {classroomModel} from '@/models/classroom/classroomModel';
import {soundPlayer} from '@/utils/audioPlayer';
import {onEvent} from '@/utils/events';
import {listenToClassroom} from './classroomEvents';

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation());

test('no sound disturbs a class, and after it pages reload and the child can be called to the next one', () => {
  jest.spyOn(console, 'log').mockImplementation();
  const heard: string[] = [];
  for (const name of [EVENT_START_CLASSROOM, EVENT_EXIT_CLASSROOM, EVENT_VIDEO_TO_TV])
    onEvent(name, () => heard.push(name));
  const silence = jest.spyOn(soundPlayer, 'stopAll');
  const after = (eventName: string) => {
    DeviceEventEmitter.emit('CocosEvent', {eventName});
    return [heard.splice(0), classroomModel.state.isEnter];
  };
  listenToClassroom();
  classroomModel.enter(true);
  expect(after('onDeviceChange')).toEqual([[EVENT_VIDEO_TO_TV], true]);
  expect(silence).not.toHaveBeenCalled();
  expect(after('started')).toEqual([[EVENT_START_CLASSROOM], true]);
  expect(silence).toHaveBeenCalledTimes(1);
  expect(after('backToRN')).toEqual([[EVENT_EXIT_CLASSROOM], false]);
});

import Gift from 'lucide-react-native/icons/gift';
import History from 'lucide-react-native/icons/history';
import Star from 'lucide-react-native/icons/star';
import {memo} from 'react';
import {enterPlaybackClassroom} from '@/app/components/classes/classroom/enterClassroom';
import {Toast} from '@/app/components/kit/toast/Toast';
import {giftVideoOf, openGift, useIsWatched} from '@/app/components/lessons/lesson-actions/lessonVideos';
import {navigate} from '@/app/navigation/navigate';
import {useText} from '@/localization/catalogue';
import type {AppointmentHistoryRecord} from '@/models/appointment/appointmentRecords';
import {useModel} from '@/models/core/Model';
import {userModel} from '@/models/user/userModel';
import {ScheduleCard} from '../components/schedule-card/ScheduleCard';
import {finishedRules} from './finishedRules';
import {useIsPractised, type FinishedLinkProps} from './FinishedLinks';
import {hasLessonAndCourse} from './finishedClass';
import {useCanRead} from './readingRights';

function ClassCardWithLinks({finished, pageType}: FinishedLinkProps) {
  const {schedule, common} = useText();
  const {id, appId, lesson, course} = finished;
  const isVip = useModel(userModel, ({userApps}) => userApps?.[appId]?.vip === true);
  const canRead = useCanRead(course.seriesId);
  const isPractised = useIsPractised(finished);
  const isGiftWatched = useIsWatched('gift', lesson.id);

  const rules = finishedRules(finished);
  const rights = {isVip, canRead};
  const {gift, product} = rules;
  const replayRoom = rules.replayOf(finished, rights);
  const hasGift = gift !== 'none' && giftVideoOf(lesson) !== undefined;
  const unlock = () => {
    if (isPractised || gift === 'free') return openGift(lesson);
    const type = lesson.review ? common.unitTest : common.review;
    Toast.show(common.unlockGiftTips({type: type.toLowerCase()}));
  };
  const menu = [
    {
      title: schedule.lessonEvaluation,
      icon: Star,
      show: rules.canEvaluate(finished),
      onPress: () => void navigate('CommentPage', {appointmentId: id, appId}),
    },
    {
      title: schedule.videoPlayback,
      icon: History,
      show: Boolean(replayRoom),
      onPress: () => void (replayRoom && enterPlaybackClassroom(lesson.id, replayRoom, course, product)),
    },
    {
      title: schedule.bonusVideo,
      icon: Gift,
      show: gift === 'earned' && hasGift && isGiftWatched && isPractised,
      onPress: () => openGift(lesson),
    },
  ];
  return (
    <ScheduleCard
      showsNameFirst
      appointment={finished}
      picture={rules.pictureOf(finished)}
      showsTeacher={rules.showsTeacher}
      isLocked={rules.isLocked(rights)}
      onPress={rules.openerOf(finished, rights)}
      onUnlock={hasGift && !isGiftWatched ? unlock : undefined}
      links={rules.linksOf(finished).map((Link, index) => (
        <Link key={index} finished={finished} pageType={pageType} />
      ))}
      menu={rules.hasMenu(finished) ? menu : []}
    />
  );
}

type Props = {record: AppointmentHistoryRecord; pageType: string};

/** A class that is over, of any subject. */
export const FinishedClassCard = memo(function FinishedClassCard({record, pageType}: Props) {
  if (hasLessonAndCourse(record)) return <ClassCardWithLinks finished={record} pageType={pageType} />;
  return <ScheduleCard showsNameFirst appointment={record} picture={record.lesson?.logoUri} />;
});

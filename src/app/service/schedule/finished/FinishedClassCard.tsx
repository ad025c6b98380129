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
import {isHeldClass} from './heldClass';
import {useCanRead} from './readingRights';

function HeldClassCard({held, pageType}: FinishedLinkProps) {
  const {schedule, common} = useText();
  const {id, appId, lesson, course} = held;
  const isVip = useModel(userModel, ({userApps}) => userApps?.[appId]?.vip === true);
  const canRead = useCanRead(course.seriesId);
  const isPractised = useIsPractised(held);
  const isGiftWatched = useIsWatched('gift', lesson.id);

  const rules = finishedRules(held);
  const rights = {isVip, canRead};
  const {gift, product} = rules;
  const replayRoom = rules.replayOf(held, rights);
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
      show: rules.canEvaluate(held),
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
      appointment={held}
      picture={rules.pictureOf(held)}
      showsTeacher={rules.showsTeacher}
      isLocked={rules.isLocked(rights)}
      onPress={rules.openerOf(held, rights)}
      onUnlock={hasGift && !isGiftWatched ? unlock : undefined}
      links={rules.linksOf(held).map((Link, place) => (
        <Link key={place} held={held} pageType={pageType} />
      ))}
      menu={rules.hasMenu(held) ? menu : []}
    />
  );
}

type Props = {record: AppointmentHistoryRecord; pageType: string};

/** A class that is over, of any subject. */
export const FinishedClassCard = memo(function FinishedClassCard({record, pageType}: Props) {
  if (isHeldClass(record)) return <HeldClassCard held={record} pageType={pageType} />;
  return <ScheduleCard showsNameFirst appointment={record} picture={record.lesson?.logoUri} />;
});

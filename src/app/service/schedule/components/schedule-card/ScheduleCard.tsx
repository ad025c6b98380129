import {Children, Fragment, type ReactNode} from 'react';
import {View} from 'react-native';
import giftEgg from '@/art/schedule-reports/gift-egg.svg';
import {useThrottleFn} from '@/app/components/kit/hooks/useThrottleFn';
import {LessonCover} from '@/app/components/lessons/lesson-cover/LessonCover';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {LessonCardHeader} from './LessonCardHeader';
import {MoreButton} from './MoreButton';
import type {MoreMenuEntry} from './MoreMenuPopover';
import type {ScheduledClass} from './scheduledClass';
import {TeacherLessonCover} from './TeacherLessonCover';

type Props = {
  appointment: ScheduledClass;
  /** The lesson's, as a path on the resource host. */
  picture?: string | null;
  /** The teacher of a one-to-one class shows over the picture. */
  showsTeacher?: boolean;
  isLocked?: boolean;
  /** The lesson's name stands above the day and the time: for lists without a heading for each day. */
  showsNameFirst?: boolean;
  onPress?: () => void;
  /** Called when the gift egg on the picture is pressed. Without it, there is no egg. */
  onUnlock?: () => void;
  /** `CardLink`s. */
  links?: ReactNode;
  /** At the other end of the links' row. */
  end?: ReactNode;
  /** The menu behind the three dots, which are left out if no entry is shown. */
  menu?: readonly MoreMenuEntry[];
};

const PRESS_MS = 500;
/** In units of the design, for lists that know where each row lies. */
export const SCHEDULE_CARD_HEIGHT = 136;

/**
 * A class in the schedule, of any subject, to come or over:
 *
 * <ScheduleCard appointment={row} picture={row.lesson?.logoUri} menu={menu} links={<CardLink … />} onPress={open} />
 */
export function ScheduleCard({
  appointment,
  picture,
  showsTeacher = false,
  isLocked,
  showsNameFirst = false,
  onPress,
  onUnlock,
  links,
  end,
  menu = [],
}: Props) {
  const {unlock} = useText().schedule;
  const press = useThrottleFn(() => onPress?.(), PRESS_MS);
  const hasMore = menu.some(({show}) => show);
  const shownLinks = Children.toArray(links);
  const {lesson, roomTypeV2, teacher} = appointment;
  return (
    <View style={styles.card}>
      <TouchableOpacity role={onPress ? 'button' : 'none'} disabled={!onPress} style={styles.face} onPress={press}>
        {showsTeacher ? (
          <TeacherLessonCover
            logoUri={picture}
            lessonTrial={lesson?.trial}
            roomTypeV2Id={roomTypeV2?.id}
            teacher={teacher}
          />
        ) : (
          <LessonCover size="large" url={picture} isTrial={lesson?.trial} isLocked={isLocked} />
        )}
        <View style={styles.words}>
          <LessonCardHeader appointment={appointment} showsNameFirst={showsNameFirst} hasMore={hasMore} />
        </View>
      </TouchableOpacity>
      {onUnlock && (
        <TouchableOpacity style={styles.unlock} onPress={onUnlock}>
          <Picture source={giftEgg} style={styles.egg} />
          <Text numberOfLines={1} style={styles.unlockTitle}>
            {unlock}
          </Text>
        </TouchableOpacity>
      )}
      {(shownLinks.length > 0 || end) && (
        <View style={styles.foot} pointerEvents="box-none">
          {shownLinks.map((link, index) => (
            <Fragment key={index}>
              {index > 0 && <View style={styles.divider} />}
              {link}
            </Fragment>
          ))}
          {end && <View style={styles.end}>{end}</View>}
        </View>
      )}
      {hasMore && <MoreButton links={menu} />}
    </View>
  );
}

const styles = createStyle({
  card: {height: SCHEDULE_CARD_HEIGHT, borderRadius: 8, backgroundColor: theme.fill_base},
  face: {flexDirection: 'row', gap: 12, height: '100%', padding: 8, paddingRight: 12},
  words: {flex: 1, minWidth: 0},
  unlock: {
    ext: ['center'],
    position: 'absolute',
    left: 8,
    bottom: 8,
    flexDirection: 'row',
    gap: 4,
    width: 102,
    height: 26,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  egg: {width: 18, height: 18},
  unlockTitle: {flexShrink: 1, fontSize: 12, lineHeight: 18, fontWeight: 'bold', color: theme.text_color_inverse},
  foot: {
    position: 'absolute',
    left: 122,
    right: 12,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderTopWidth: 1,
    borderColor: theme.fine_line.backgroundColor,
  },
  divider: {flexShrink: 0, width: 1, height: 12, marginHorizontal: 12, backgroundColor: theme.border_color},
  end: {flexShrink: 0, marginLeft: 'auto', paddingLeft: 8},
});

import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {EVENT_PAGE_SCROLL} from '@/constants/events';
import {emitEvent} from '@/utils/events';

/** Tells the bar over a page how far the page has scrolled: `<ScrollView {...pageScroll(PAGE)}>`. */
export const pageScroll = (name: string) => ({
  scrollEventThrottle: 16,
  onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    emitEvent(EVENT_PAGE_SCROLL, {offset: nativeEvent.contentOffset.y, name}),
});

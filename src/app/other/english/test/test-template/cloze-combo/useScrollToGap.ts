import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {LayoutChangeEvent, ScrollView, ScrollViewProps} from 'react-native';
import {toSceneScale} from '@/app/components/kit/style/createStyle';

const LINE_HEIGHT = toSceneScale(22);
const EDGE = toSceneScale(12);

/** Scrolls a long article to the selected gap. `article` goes to its scroll view, `onGapLayout` to each gap. */
export function useScrollToGap(selected: number) {
  const scroller = useRef<ScrollView>(null);
  const place = useRef({tops: [] as number[], offset: 0, contentHeight: 0});
  const [roomHeight, setRoomHeight] = useState(0);
  const showSelected = useEffectEvent(() => {
    const {tops, offset, contentHeight} = place.current;
    const top = tops[selected] ?? 0;
    const bottom = top + LINE_HEIGHT;
    if (!roomHeight || (top >= offset && bottom <= offset + roomHeight)) return;
    scroller.current?.scrollTo({y: bottom > roomHeight ? Math.min(top - EDGE, contentHeight - roomHeight) : 0});
  });
  useEffect(() => showSelected(), [selected, roomHeight]);

  return {
    article: {
      ref: scroller,
      scrollEventThrottle: 100,
      onLayout: ({nativeEvent}) => setRoomHeight(nativeEvent.layout.height),
      onContentSizeChange: (_, contentHeight) => (place.current.contentHeight = contentHeight),
      onScroll: ({nativeEvent}) => (place.current.offset = nativeEvent.contentOffset.y),
    } satisfies ScrollViewProps & {ref: typeof scroller},
    onGapLayout: (gap: number, {nativeEvent}: LayoutChangeEvent) => (place.current.tops[gap] = nativeEvent.layout.y),
  };
}

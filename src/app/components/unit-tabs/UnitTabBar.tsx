import {useEffect, useRef} from 'react';
import {FlatList, type ViewToken} from 'react-native';
import {createStyle} from '../style/createStyle';
import {theme} from '../theme/theme';
import {UNIT_TAB_HEIGHT, UnitTabItem} from './UnitTabItem';

type Tab = {title: string; index: number};

type Props = {
  tabs: Tab[];
  currentIndex: number;
  onIndexChange: (index: number) => void;
  /** Leaves the rail out when there is only one unit. */
  hideUnitTab?: boolean;
  borderTop?: boolean;
};

/** So many tabs are in sight on every phone; longer rails move along by `STEP`. */
const SHORT_RAIL = 6;
const STEP = 3;

const tabKey = (_: Tab, position: number) => `tab ${position}`;
const tabLayout = (_: unknown, index: number) => ({length: UNIT_TAB_HEIGHT, offset: UNIT_TAB_HEIGHT * index, index});
const whollyVisible = {itemVisiblePercentThreshold: 100, minimumViewTime: 300};

/** Where a rail of `count` tabs moves to when another unit is chosen. */
export const nextFirstTab = (count: number, currentIndex: number, firstVisible: number) =>
  currentIndex >= count / 2 ? Math.min(count - 1, firstVisible + STEP) : Math.max(0, firstVisible - STEP);

/** The units of a course, at the left of its lessons. */
export function UnitTabBar({tabs, currentIndex, onIndexChange, hideUnitTab = false, borderTop = false}: Props) {
  const list = useRef<FlatList<Tab>>(null);
  const firstVisible = useRef(0);
  const rememberFirst = useRef(({viewableItems}: {viewableItems: ViewToken<Tab>[]}) => {
    firstVisible.current = viewableItems[0]?.index ?? firstVisible.current;
  });
  const count = tabs.length;
  useEffect(() => {
    if (count > SHORT_RAIL)
      list.current?.scrollToIndex({index: nextFirstTab(count, currentIndex, firstVisible.current)});
  }, [count, currentIndex]);

  if (count === 1 && hideUnitTab) return null;
  return (
    <FlatList
      ref={list}
      role="tablist"
      data={tabs}
      extraData={currentIndex}
      keyExtractor={tabKey}
      getItemLayout={tabLayout}
      viewabilityConfig={whollyVisible}
      onViewableItemsChanged={rememberFirst.current}
      showsVerticalScrollIndicator={false}
      style={[styles.rail, borderTop && currentIndex !== 0 && styles.line]}
      renderItem={({item: {title, index}}) => (
        <UnitTabItem title={title} index={index} currentIndex={currentIndex} onPress={onIndexChange} />
      )}
    />
  );
}

const styles = createStyle({
  rail: {flexGrow: 0, width: 60, backgroundColor: theme.fill_page},
  line: {borderTopWidth: theme.fine_line.height, borderColor: theme.fine_line.backgroundColor},
});

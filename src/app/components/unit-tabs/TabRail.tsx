import {useEffect, useRef} from 'react';
import {FlatList, type StyleProp, type ViewStyle, type ViewToken} from 'react-native';
import {createStyle} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';
import {UNIT_TAB_HEIGHT, UnitTabItem, type RailTab} from './UnitTabItem';

type Props = {
  tabs: readonly RailTab[];
  /** The `index` of the chosen tab. */
  currentIndex: number;
  onIndexChange: (index: number) => void;
  /** Which tab comes to the top when another one is chosen. */
  firstTab?: (count: number, currentIndex: number, firstVisible: number) => number;
  style?: StyleProp<ViewStyle>;
};

/** So many tabs are in sight on every phone; longer rails move along by `STEP`. */
const SHORT_RAIL = 6;
const STEP = 3;

const tabKey = (_: RailTab, position: number) => `tab ${position}`;
const tabLayout = (_: unknown, index: number) => ({length: UNIT_TAB_HEIGHT, offset: UNIT_TAB_HEIGHT * index, index});
const whollyVisible = {itemVisiblePercentThreshold: 100, minimumViewTime: 300};

/** Where a rail of `count` tabs moves to when another unit is chosen. */
export const nextFirstTab = (count: number, currentIndex: number, firstVisible: number) =>
  currentIndex >= count / 2 ? Math.min(count - 1, firstVisible + STEP) : Math.max(0, firstVisible - STEP);

/** The tabs at the left of a list. */
export function TabRail({tabs, currentIndex, onIndexChange, firstTab = nextFirstTab, style}: Props) {
  const list = useRef<FlatList<RailTab>>(null);
  const firstVisible = useRef(0);
  const rememberFirst = useRef(({viewableItems}: {viewableItems: ViewToken<RailTab>[]}) => {
    firstVisible.current = viewableItems[0]?.index ?? firstVisible.current;
  });
  const count = tabs.length;
  useEffect(() => {
    if (count > SHORT_RAIL) list.current?.scrollToIndex({index: firstTab(count, currentIndex, firstVisible.current)});
  }, [count, currentIndex, firstTab]);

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
      style={[styles.rail, style]}
      renderItem={({item}) => <UnitTabItem {...item} currentIndex={currentIndex} onPress={onIndexChange} />}
    />
  );
}

const styles = createStyle({rail: {flexGrow: 0, width: 60, backgroundColor: theme.fill_page}});

import {useState} from 'react';
import {FlatList} from 'react-native';
import {BasePage} from '../../base-page/BasePage';
import {useRefresh} from '../../hooks/useRefresh';
import {ListLoadMore} from '../../list-load-more/ListLoadMore';
import {RefreshControl} from '../../refresh-control/RefreshControl';
import {createStyle} from '../../style/createStyle';
import {Text} from '../../text/Text';
import {theme} from '../../theme/theme';

const PAGE = 20;
const wait = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

export function Lists() {
  const [count, setCount] = useState(PAGE);
  const [isLoading, setLoading] = useState(false);
  const [refreshes, setRefreshes] = useState(0);
  const {refreshing, onRefresh} = useRefresh(async () => {
    await wait(300);
    setRefreshes(before => before + 1);
    setCount(PAGE);
  });
  const isEnd = count >= 3 * PAGE;
  const loadMore = async () => {
    if (isLoading || isEnd) return;
    setLoading(true);
    await wait(800);
    setCount(before => before + PAGE);
    setLoading(false);
  };
  return (
    <BasePage showContent navBarProps={{title: 'Lists', subTitle: `Refreshed ${refreshes} times`}}>
      <FlatList
        data={Array.from({length: count}, (_, index) => index + 1)}
        keyExtractor={String}
        renderItem={({item}) => <Text style={styles.row}>Lesson {item}</Text>}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        onEndReached={loadMore}
        ListFooterComponent={<ListLoadMore loading={isLoading} end={isEnd} endTitle="End" />}
      />
    </BasePage>
  );
}

const styles = createStyle({
  row: {
    paddingVertical: 16,
    marginHorizontal: 16,
    borderBottomWidth: theme.fine_line.height,
    borderColor: theme.fine_line.backgroundColor,
    fontSize: 16,
    lineHeight: 24,
    color: theme.text_color_medium,
  },
});

import {useRef} from 'react';
import {FlatList} from 'react-native';
import {BasePage} from '../../base-page/BasePage';
import {usePagedList} from '../../hooks/usePagedList';
import {ListLoadMore} from '../../list-load-more/ListLoadMore';
import {RefreshControl} from '../../refresh-control/RefreshControl';
import {createStyle} from '../../style/createStyle';
import {Text} from '../../text/Text';
import {theme} from '../../theme/theme';

const PAGE = 20;
const wait = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

/** The third page fails once. */
export function Lists() {
  const loads = useRef(0);
  const hasFailed = useRef(false);
  const {rows, fetchState, refresh, onEndReached, more} = usePagedList({
    load: async page => {
      await wait(page === 1 ? 300 : 800);
      if (page === 3 && !hasFailed.current) {
        hasFailed.current = true;
        throw new Error('The first try fails');
      }
      if (page === 1) loads.current += 1;
      return {rows: Array.from({length: PAGE}, (_, index) => (page - 1) * PAGE + index + 1), isEnd: page === 3};
    },
    keyOf: row => row,
  });
  return (
    <BasePage
      {...fetchState}
      navBarProps={{title: 'Lists', subTitle: `Refreshed ${Math.max(0, loads.current - 1)} times`}}>
      <FlatList
        data={rows}
        keyExtractor={String}
        renderItem={({item}) => <Text style={styles.row}>Lesson {item}</Text>}
        refreshControl={<RefreshControl {...refresh} />}
        onEndReached={onEndReached}
        ListFooterComponent={<ListLoadMore {...more} endTitle="End" />}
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

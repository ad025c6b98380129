import {useRef} from 'react';
import {FlatList} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {usePagedList} from '@/app/components/kit/hooks/usePagedList';
import {ListLoadMore} from '@/app/components/kit/list-load-more/ListLoadMore';
import {RefreshControl} from '@/app/components/kit/refresh-control/RefreshControl';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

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

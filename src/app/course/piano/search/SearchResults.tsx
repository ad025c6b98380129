import {useState, type ReactElement} from 'react';
import {FlatList, useWindowDimensions} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {pageTabs} from '@/app/components/kit/scrollable-tab-view/pageTabs';
import {ScrollableTabView, TabPane} from '@/app/components/kit/scrollable-tab-view/ScrollableTabView';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {SCORE_TYPE_SYSTEM} from '@/constants/pianoScores';
import {succeeded} from '@/models/core/succeeded';
import {pianoCourseModel} from '@/models/piano/pianoCourseModel';
import {pianoCourseProgressModel} from '@/models/piano/pianoCourseProgressModel';
import {PieceRow} from '../components/PieceRow';
import {BookRow} from '../library/BookRow';

type ListProps<Row> = {
  keyword: string;
  search: (keyword: string) => Promise<readonly Row[]>;
  renderRow: (row: Row) => ReactElement;
};

function ResultList<Row extends {id: number}>({keyword, search, renderRow}: ListProps<Row>) {
  const [rows, setRows] = useState<readonly Row[]>([]);
  const {fetchState} = useFetch(() => search(keyword), [keyword], {onSuccess: setRows});
  return (
    <BasePage
      isChildComponent
      {...fetchState}
      showEmpty={rows.length === 0}
      emptyPageProps={{emptyTitle: '没结果噢, 换个词语试试吧！'}}>
      <FlatList
        data={rows}
        keyExtractor={({id}) => String(id)}
        keyboardDismissMode="on-drag"
        renderItem={({item}) => renderRow(item)}
      />
    </BasePage>
  );
}

async function searchPieces(keyword: string) {
  const {response} = await pianoCourseModel.searchScores(keyword);
  void succeeded(pianoCourseProgressModel.getScoreProgress(response.map(({id}) => id)));
  return response;
}

async function searchBooks(keyword: string) {
  const {response} = await pianoCourseModel.searchBooks(keyword);
  void succeeded(pianoCourseProgressModel.getBookProgress(response.map(({id}) => id)));
  return response;
}

/** How much of half the window a tab takes. */
const TAB_SHARE = 0.74;

type Props = {
  keyword: string;
  /** The class that pieces can be added to. */
  appointmentId?: number;
};

/** The pieces and the books that have a word in their names. Books are searched once their tab is opened. */
export function SearchResults({keyword, appointmentId}: Props) {
  const {width} = useWindowDimensions();
  return (
    <ScrollableTabView
      {...pageTabs}
      locked
      tabWidth={(width / 2) * TAB_SHARE}
      tabBarStyle={[pageTabs.tabBarStyle, styles.bar]}>
      <TabPane tabLabel="曲目">
        <ResultList
          keyword={keyword}
          search={searchPieces}
          renderRow={({id, name, bookId, collectionId}) => (
            <PieceRow
              name={name}
              bookId={bookId}
              scoreId={id}
              scoreType={SCORE_TYPE_SYSTEM}
              collectionId={collectionId}
              appointmentId={appointmentId}
            />
          )}
        />
      </TabPane>
      <TabPane tabLabel="教材">
        <ResultList
          keyword={keyword}
          search={searchBooks}
          renderRow={book => <BookRow book={book} scoreType={SCORE_TYPE_SYSTEM} appointmentId={appointmentId} />}
        />
      </TabPane>
    </ScrollableTabView>
  );
}

const styles = createStyle({bar: {height: 44}});

import {useCallback, useEffect, useRef} from 'react';
import {FlatList} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {toSceneScale} from '@/app/components/kit/style/createStyle';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {useText} from '@/localization/catalogue';
import type {ListenBook} from '../listenBooks';
import {storyPlayer, useStories} from '../storyPlayer';
import {BookListenPlayListItem, ITEM_HEIGHT} from './BookListenPlayListItem';

const SCROLL_MS = 500;
const HEIGHT = toSceneScale(ITEM_HEIGHT);

const rowKey = (_: ListenBook, index: number) => `book${index}`;
const layout = (_: unknown, index: number) => ({length: HEIGHT, offset: HEIGHT * index, index});

/** The stories of the listening page, which plays on below. */
export function BookListenPlayListPage() {
  const {playlist, emptyPlaylist} = useText().bookstore;
  const {goBack} = usePageNavigation();
  const {books, bookId, isPlaying} = useStories();
  const list = useRef<FlatList<ListenBook>>(null);
  useEffect(() => {
    const scroll = () => {
      const {books: rows, bookId: current} = storyPlayer.store.getState();
      const index = rows.findIndex(({id}) => id === current);
      if (index >= 0) list.current?.scrollToIndex({index, animated: true});
    };
    const timer = setTimeout(scroll, SCROLL_MS);
    return () => clearTimeout(timer);
  }, []);
  const choose = useCallback(
    (id: number) => {
      storyPlayer.choose(id);
      goBack();
    },
    [goBack],
  );
  return (
    <BasePage
      showContent
      showEmpty={books.length === 0}
      emptyPageProps={{emptyTitle: emptyPlaylist}}
      navBarProps={{title: `${playlist}(${books.length})`}}>
      <FlatList
        ref={list}
        data={books}
        keyExtractor={rowKey}
        getItemLayout={layout}
        renderItem={({item}) => (
          <BookListenPlayListItem
            book={item}
            isCurrent={item.id === bookId}
            isPlaying={item.id === bookId && isPlaying}
            onPress={choose}
          />
        )}
        bounces={false}
        removeClippedSubviews
        scrollIndicatorInsets={{right: 1}}
      />
    </BasePage>
  );
}

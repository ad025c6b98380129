import {createContext, useContext, useEffect, useMemo, type ReactNode, type RefObject} from 'react';
import {StyleSheet, type View} from 'react-native';
import {Mask} from '@/app/components/kit/overlay/Mask';
import {EVENT_BOOK_WORD_MARKED, EVENT_BOOK_WORD_POPOVER} from '@/constants/events';
import {pageWordModel} from '@/models/book/pageWordModel';
import {emitEvent, useEvent} from '@/utils/events';
import {useTappedWord, type TapWord} from './word-pop/useTappedWord';
import {WordPop} from './word-pop/WordPop';

type Words = {page: RefObject<View | null>; pageIndex: number; tap?: TapWord};

const WordsContext = createContext<Words | undefined>(undefined);

export function useTouchableWords() {
  const words = useContext(WordsContext);
  if (!words) throw new Error('These words stand on no page.');
  return words;
}

type Props = Omit<Words, 'tap'> & {bookId: number; pageId: number; children: ReactNode};

/** The words of the page that is being read: a tapped one is spoken and explained, and any of them may light up. */
export function TouchableWords({page, pageIndex, bookId, pageId, children}: Props) {
  const {tapped, tap, toggleStar} = useTappedWord({page, bookId, pageId});
  useEvent(EVENT_BOOK_WORD_MARKED, ({wordIndex, marked}) => pageWordModel.markWords([wordIndex], marked));
  useEffect(() => pageWordModel.clearWordStates, []);
  const words = useMemo(() => ({page, pageIndex, tap}), [page, pageIndex, tap]);
  return (
    <>
      <Mask style={StyleSheet.absoluteFill} onPress={() => emitEvent(EVENT_BOOK_WORD_POPOVER, -1)}>
        <WordsContext value={words}>{children}</WordsContext>
      </Mask>
      {tapped?.entry && (
        <WordPop
          key={tapped.word.index}
          entry={tapped.entry}
          anchor={tapped.anchor}
          isKept={tapped.isStarred}
          onToggle={toggleStar}
        />
      )}
    </>
  );
}

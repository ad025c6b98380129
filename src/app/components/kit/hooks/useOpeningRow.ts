import {useRef, useState, type RefObject} from 'react';
import {Dimensions, type FlatList, type FlatListProps} from 'react-native';

/**
 * Opens a list of known row heights at a row; what it answers goes to the list as properties. By `initialScrollIndex`
 * alone the rows above would be drawn only once the list has scrolled, which a short one can't.
 */
export function useOpeningRow<Row>(
  list: RefObject<Pick<FlatList<Row>, 'scrollToIndex'> | null>,
  row: number,
  heightOfRows: number,
): Pick<FlatListProps<Row>, 'initialScrollIndex' | 'onContentSizeChange'> {
  const isOpen = useRef(false);
  const [opening] = useState(() => {
    const {width, height} = Dimensions.get('window');
    // Whichever way the phone is turned.
    return {row, isLong: heightOfRows > Math.max(width, height)};
  });
  if (opening.row <= 0) return {};
  if (opening.isLong) return {initialScrollIndex: opening.row};
  return {
    onContentSizeChange: () => {
      if (!isOpen.current) list.current?.scrollToIndex({index: opening.row, animated: false});
      isOpen.current = true;
    },
  };
}

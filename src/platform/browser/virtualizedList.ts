import {VirtualizedList, type VirtualizedListProps} from 'react-native';

type EndWatcher = {_maybeCallOnEdgeReached: () => void};

/**
 * A browser's list looks for its end only while it is scrolled. Who gets there before the last row is drawn would wait
 * for the next rows in vain, so it looks again once that row stands. Lists of phones do so themselves.
 */
export default class List extends VirtualizedList<unknown> {
  componentDidUpdate(before: VirtualizedListProps<unknown>) {
    super.componentDidUpdate?.(before, {});
    if (this.props.getItemLayout) (this as unknown as EndWatcher)._maybeCallOnEdgeReached();
  }
}

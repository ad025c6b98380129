import {VirtualizedList, type VirtualizedListProps} from 'react-native';

type EndWatcher = {_maybeCallOnEdgeReached: () => void};

/**
 * In a browser a list checks whether its end is reached only when it scrolls or its size changes. With `getItemLayout`
 * its size is known before the rows are rendered. If the user then gets to the end before the last row is rendered, the
 * next rows would never load, so this checks again after each render. Lists on phones do so themselves.
 */
export default class List extends VirtualizedList<unknown> {
  componentDidUpdate(before: VirtualizedListProps<unknown>) {
    super.componentDidUpdate?.(before, {});
    if (this.props.getItemLayout) (this as unknown as EndWatcher)._maybeCallOnEdgeReached();
  }
}

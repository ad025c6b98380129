import type {UseListDrag} from './listDrag.types';

export const useListDrag: UseListDrag = (_list, {onBegin, onEnd}) => ({
  onScrollBeginDrag: ({nativeEvent}) => onBegin(nativeEvent.contentOffset.x),
  onScrollEndDrag: ({nativeEvent}) => onEnd(nativeEvent.contentOffset.x),
});

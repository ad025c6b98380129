import dayjs from 'dayjs';
import {FlatList} from 'react-native';
import {CommentRow} from '@/app/components/classes/CommentRow';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import type {usePagedList} from '@/app/components/kit/hooks/usePagedList';
import {ListLoadMore} from '@/app/components/kit/list-load-more/ListLoadMore';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import type {TeacherFeedbackRecord} from '@/models/teacher/teacherFeedbackModel';

const keyOf = ({id}: TeacherFeedbackRecord) => String(id);

const renderComment = ({item: {student, rating, review, beginAt}}: {item: TeacherFeedbackRecord}) => (
  <CommentRow
    author={{name: student?.nickname ?? '', avatarUri: student?.avatar}}
    stars={rating}
    text={student && review}
    date={dayjs.unix(beginAt).format('YYYY-MM-DD')}
    style={styles.comment}
  />
);

type Props = Pick<ReturnType<typeof usePagedList<TeacherFeedbackRecord>>, 'rows' | 'isEmpty' | 'onEndReached' | 'more'>;

/** What parents say of a teacher. */
export const TeacherCommentList = ({rows, isEmpty, onEndReached, more}: Props) => (
  <BasePage isChildComponent showContent showEmpty={isEmpty}>
    <FlatList
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderComment}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      ListFooterComponent={<ListLoadMore {...more} />}
      contentContainerStyle={styles.list}
    />
  </BasePage>
);

const styles = createStyle({
  list: {paddingHorizontal: theme.spacing_h, paddingBottom: 72},
  comment: {
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: theme.fine_line.backgroundColor,
  },
});

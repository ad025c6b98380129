import dayjs from 'dayjs';
import {FlatList} from 'react-native';
import {CommentRow} from '@/app/components/classes/CommentRow';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useThrottleFn} from '@/app/components/kit/hooks/useThrottleFn';
import {ListLoadMore} from '@/app/components/kit/list-load-more/ListLoadMore';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import type {APP_IDS} from '@/constants/subjects';
import {useModel, useRequest} from '@/models/core/Model';
import {teacherFeedbackModel, type TeacherFeedbackRecord} from '@/models/teacher/teacherFeedbackModel';

const NEXT_PAGE_MS = 1000;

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

/** What parents say of the teacher. The page has loaded the first comments. */
export function TeacherCommentList({teacherId, appId}: {teacherId: number; appId?: APP_IDS}) {
  const {result, page, pageSize, total} = useModel(teacherFeedbackModel);
  const {loading} = useRequest(teacherFeedbackModel.fetchTeacherFeedbackList);
  const end = page * pageSize >= total;
  const loadMore = () => {
    if (!loading && !end) teacherFeedbackModel.fetchTeacherFeedbackList(teacherId, appId, page + 1, pageSize);
  };
  // A list that was scrolled to its end says so at each movement, also while nothing can be fetched.
  const loadMoreInPassing = useThrottleFn(loadMore, NEXT_PAGE_MS);
  return (
    <BasePage isChildComponent showContent showEmpty={result.length === 0}>
      <FlatList
        data={result}
        keyExtractor={keyOf}
        renderItem={renderComment}
        onEndReached={loadMoreInPassing}
        onEndReachedThreshold={0.5}
        ListFooterComponent={<ListLoadMore end={end} loading={loading} onPress={loadMore} />}
        contentContainerStyle={styles.list}
      />
    </BasePage>
  );
}

const styles = createStyle({
  list: {paddingHorizontal: theme.spacing_h, paddingBottom: 72},
  comment: {
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: theme.fine_line.backgroundColor,
  },
});

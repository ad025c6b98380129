import AudioLines from 'lucide-react-native/icons/audio-lines';
import BookDown from 'lucide-react-native/icons/book-down';
import Clapperboard from 'lucide-react-native/icons/clapperboard';
import FileDown from 'lucide-react-native/icons/file-down';
import {Linking, ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {enterPlaybackClassroom} from '@/app/components/classes/classroom/enterClassroom';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import listen from '@/art/books/button-listen.svg';
import record from '@/art/books/button-record.svg';
import words from '@/art/books/button-words.svg';
import {BOOK_RECOGNITION_SWITCH, BookMode} from '@/constants/books';
import {CocosProd} from '@/constants/classroom';
import {useText} from '@/localization/catalogue';
import {bookProgressModel} from '@/models/book/bookProgressModel';
import type {BookRecord} from '@/models/book/bookRecords';
import {classWordsModel} from '@/models/book/classWordsModel';
import {recordingsOf} from '@/models/book/dubbing';
import type {WordBookOrder} from '@/models/book/wordBookModel';
import {useModel} from '@/models/core/Model';
import {userLessonModel} from '@/models/lesson/userLessonModel';
import {log} from '@/utils/log';
import {getWholeUrl} from '@/utils/urls';
import {ActionPill, RoundAction} from './actions';
import {isOneToOneReading, type CoveredBook} from './loadCover';
import {useWordBook} from './useWordBook';

type Props = CoveredBook & {book: BookRecord; wordBook?: WordBookOrder; onListen: () => void};

const openFile = (path: string) => void Linking.openURL(getWholeUrl(path)).catch(error => log('open file', error));

function WordBookPill({wanted}: {wanted: WordBookOrder}) {
  const {path, isWaiting, order} = useWordBook(wanted);
  const press = () => {
    if (path) return openFile(path);
    Toast.show('生词本生成中');
    order();
  };
  const title = useText().bookstore.downloadWordBook;
  return <ActionPill icon={FileDown} title={title} isWaiting={isWaiting} onPress={press} />;
}

/** Title and introduction of a book, and all that the child can do with it. */
export function BookInfo({book, wordBook, onListen, ...covered}: Props) {
  const {bookstore, schedule} = useText();
  const {push} = usePageNavigation();
  const {right} = useSafeAreaInsets();
  const {id, lessonId, seriesId} = covered;
  const isOneToOne = isOneToOneReading(covered);
  const progress = useModel(bookProgressModel, list => list.find(({bookId}) => bookId === id));
  const hasDubbing = recordingsOf(progress?.dubbing).length > 0;
  const hasWords = useModel(classWordsModel, all => isOneToOne && Boolean(all[lessonId]?.length));
  const roomId = useModel(userLessonModel, all => all[lessonId]?.roomId);
  const read = (bookMode: BookMode) => push('PictureBookContentPage', {bookId: id, lessonId, bookMode});

  const {ebook} = book;
  return (
    <ScrollView
      style={styles.half}
      showsVerticalScrollIndicator={false}
      alwaysBounceVertical={false}
      contentContainerStyle={[styles.info, {marginRight: right}]}>
      <Text isPageTitle role="heading" style={styles.name}>
        {book.name}
      </Text>
      <Text style={styles.introduction}>{book.introductionScript}</Text>
      <View style={styles.actions}>
        <RoundAction
          picture={listen}
          title={bookstore.listenBook}
          isDone={Boolean(progress?.finishedAt)}
          onPress={onListen}
        />
        {BOOK_RECOGNITION_SWITCH && (
          <RoundAction
            picture={record}
            title={bookstore.recordBook}
            isDone={hasDubbing}
            onPress={() => read(isOneToOne ? BookMode.RecordAndSave : BookMode.Record)}
          />
        )}
        {hasWords && (
          <RoundAction
            picture={words}
            title={bookstore.wordBook2}
            onPress={() => push('ClassWordPage', {lessonId, bookId: id})}
          />
        )}
      </View>
      <View style={styles.pills}>
        {isOneToOne && hasDubbing && (
          <ActionPill icon={AudioLines} title={bookstore.recordWork} onPress={() => read(BookMode.UserRecord)} />
        )}
        {roomId ? (
          <ActionPill
            icon={Clapperboard}
            title={schedule.videoPlayback}
            onPress={() => enterPlaybackClassroom(lessonId, roomId, {seriesId}, CocosProd.english)}
          />
        ) : null}
        {ebook ? <ActionPill icon={BookDown} title={bookstore.download} onPress={() => openFile(ebook)} /> : null}
        {wordBook && <WordBookPill wanted={wordBook} />}
      </View>
    </ScrollView>
  );
}

const styles = createStyle(
  {
    half: {flex: 1},
    info: {flexGrow: 1, justifyContent: 'center', paddingVertical: 16, paddingLeft: 24, paddingRight: 32},
    name: {...GothamFont.bold, fontSize: 26, lineHeight: 34, letterSpacing: -0.75, color: theme.text_color_strong},
    introduction: {marginTop: 24, fontSize: 16, lineHeight: 24, color: '#6A6A6A'},
    actions: {flexDirection: 'row', gap: 40, marginTop: 20},
    pills: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12},
  },
  hSceneScale,
);

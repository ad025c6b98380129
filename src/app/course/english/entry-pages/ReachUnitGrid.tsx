import {useState} from 'react';
import {FlatList, useWindowDimensions, View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {isFinished} from '@/app/components/lessons/lesson-actions/lessonState';
import unitDone from '@/art/lesson-lists/unit-done.svg';
import {useText} from '@/localization/catalogue';
import {courseModel} from '@/models/course/courseModel';
import type {ChapterRecord} from '@/models/course/courseRecords';
import {userCourseModel} from '@/models/course/userCourseModel';
import type {LessonProgressRecord} from '@/models/lesson/lessonRecords';
import {Picture} from '@/platform/Picture';

const isUnitDone = ({lessons = []}: ChapterRecord, progress: readonly LessonProgressRecord[]) =>
  lessons.length > 0 && lessons.every(({id}) => isFinished(progress.find(({lessonId}) => lessonId === id)?.status));

type Shown = {chapters: readonly ChapterRecord[]; progress: readonly LessonProgressRecord[]};

const unitKey = ({id}: ChapterRecord) => String(id);

const PICTURE = {width: 164, height: 214};
const GAP = 15;

type Props = {courseId: number; onChoose: (unitIndex: number) => void};

/** The units of a level. While another level loads, the previous one stays visible. */
export function ReachUnitGrid({courseId, onChoose}: Props) {
  const text = useText();
  const {width} = useWindowDimensions();
  const columns = Math.max(2, Math.floor(width / toSceneScale(PICTURE.width + GAP)));
  const [shown, setShown] = useState<Shown>();
  const {fetchState} = useFetch(
    () => Promise.all([courseModel.getCourse(courseId), userCourseModel.course(courseId)]),
    [courseId],
    {
      onSuccess: ([{response: course}, {response: progress}]) => setShown({chapters: course.chapters ?? [], progress}),
    },
  );
  const press = ({lessons = []}: ChapterRecord, index: number) => {
    if (lessons.some(({published}) => published)) onChoose(index);
    else Toast.show(text.course.comeSoon);
  };
  return (
    <BasePage
      isChildComponent
      {...fetchState}
      showContent={shown !== undefined}
      loadingType={shown ? 'system' : 'custom'}>
      <FlatList
        data={shown?.chapters}
        keyExtractor={unitKey}
        key={columns}
        numColumns={columns}
        columnWrapperStyle={styles.row}
        renderItem={({item, index}) => (
          <TouchableOpacity style={styles.unit} onPress={() => press(item, index)}>
            <DefaultImage url={item.logoUri} style={styles.picture} defaultViewStyle={styles.placeholder} />
            <View style={styles.heading}>
              <View style={styles.mark} />
              {/* eslint-disable-next-line own/written-words -- The units are called so in the books themselves. */}
              <Text style={[styles.title, GothamFont.bold]}>{`Unit ${index + 1}`}</Text>
            </View>
            <I18nText numberOfLines={2} style={styles.name}>
              {item.name}
            </I18nText>
            {shown && isUnitDone(item, shown.progress) && <Picture source={unitDone} style={styles.done} />}
          </TouchableOpacity>
        )}
      />
    </BasePage>
  );
}

const styles = createStyle({
  row: {gap: GAP, paddingHorizontal: 16, paddingTop: 4},
  unit: {width: PICTURE.width, marginBottom: 24},
  picture: {...PICTURE, borderRadius: 12},
  placeholder: {backgroundColor: '#eee'},
  heading: {flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8},
  mark: {width: 4, height: 16, backgroundColor: '#FFD701'},
  title: {fontSize: 18, lineHeight: 25, color: theme.text_color_strong},
  name: {marginTop: 2, fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  done: {position: 'absolute', top: -4, right: 12, width: 46, height: 44},
});

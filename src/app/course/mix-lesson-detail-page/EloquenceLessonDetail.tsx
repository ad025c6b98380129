import FileText from 'lucide-react-native/icons/file-text';
import {View} from 'react-native';
import {Swiper} from '@/app/components/kit/carousel/Swiper';
import {LessonTextSection} from '@/app/components/kit/section-heading/LessonTextSection';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {HomeworkTile} from '@/app/components/lessons/lesson-actions/HomeworkTile';
import {PracticeTile} from '@/app/components/lessons/PracticeTile';
import {FILE_ONLINE_PREVIEW_URL} from '@/app/components/sign-in/agreement-and-policy/staticPages';
import {navigate} from '@/app/navigation/navigate';
import type {Routes} from '@/app/navigation/routeTable';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import type {LessonRecord} from '@/models/lesson/lessonRecords';
import {getWholeUrl} from '@/utils/urls';
import {LessonPicture} from './LessonPicture';
import {LessonTiles} from './LessonTiles';
import {SubjectLesson} from './SubjectLesson';

const PLOT = '要点回顾';

/** The preview page expects the file's address URL-encoded and then in Base64. */
function openMaterial(title: string, path: string) {
  const address = btoa(encodeURIComponent(getWholeUrl(path)));
  navigate('WebPage', {title, url: `${FILE_ONLINE_PREVIEW_URL}?url=${address}`});
}

/** The pictures of the story that the class was about. */
function PlotPictures({plotPics = [], plotPicUri}: Pick<LessonRecord, 'plotPics' | 'plotPicUri'>) {
  if (plotPics.length === 0) return plotPicUri ? <LessonPicture path={plotPicUri} label={PLOT} /> : null;
  return (
    <View style={styles.wide}>
      <Swiper
        data={plotPics}
        snapToInterval={toSceneScale(345)}
        height={toSceneScale(208)}
        swiperItemHorizontalPadding={toSceneScale(5)}
        renderItemComponent={path => <LessonPicture path={path} />}
      />
    </View>
  );
}

/** A speech lesson. */
export function EloquenceLessonDetail(props: Routes['LessonDetailPage']) {
  const {courseId, lessonId} = props;
  const text = useText();
  return (
    <SubjectLesson appId={APP_IDS.ELOQUENCE} route={props}>
      {({lesson, testRecord, finishedClass, task}) => {
        const material = lesson.textBook?.[0];
        const pressMaterial = () => {
          if (!finishedClass) Toast.show('上完课再查看课后资料噢');
          else if (material) openMaterial(lesson.name, material);
        };
        return (
          <>
            <LessonTextSection title="剧情介绍" content={lesson.story} />
            {!lesson.review && (
              <>
                <SectionHeading isInLesson title={text.lesson.practice} />
                <LessonTiles>
                  <HomeworkTile appId={APP_IDS.ELOQUENCE} {...{courseId, lessonId, testRecord, finishedClass}} />
                  {material && <PracticeTile icon={FileText} title="课后资料" onPress={pressMaterial} />}
                </LessonTiles>
              </>
            )}
            {finishedClass && (
              <LessonTextSection title={PLOT} content={lesson.plotEn} pictures={<PlotPictures {...lesson} />} />
            )}
            <LessonTextSection title="学习目标" content={lesson.description} />
            <LessonTextSection title="应用场景" content={lesson.scenario} />
            <LessonTextSection title="思维能力" content={lesson.ability} />
            <LessonTextSection isLarge title="课后思考" content={task?.content}>
              {task?.logos?.map(path => (
                <LessonPicture key={path} path={path} />
              ))}
            </LessonTextSection>
          </>
        );
      }}
    </SubjectLesson>
  );
}

const styles = createStyle({wide: {marginHorizontal: -20}});

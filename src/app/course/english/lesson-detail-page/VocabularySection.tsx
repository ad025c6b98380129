import {useMemo} from 'react';
import {View} from 'react-native';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {CourseSeriesId} from '@/constants/courses';
import {useText} from '@/localization/catalogue';
import type {VocabularyEntry} from '@/models/lesson/lessonRecords';
import {splitWords} from '@/utils/bookText';
import {markKeyword} from '@/utils/wordForms';
import {WordFlipCard} from './WordFlipCard';

/** A word with its card and an example. */
function ReachWordItem({data}: {data: VocabularyEntry}) {
  const example = useMemo(() => markKeyword(splitWords(data.name), splitWords(data.sentence)), [data]);
  return (
    <View style={styles.item}>
      <Text style={[styles.name, GothamFont.bold]}>{data.name}</Text>
      <WordFlipCard data={data} style={styles.wideCard} />
      <View style={styles.example}>
        {example.map(({word, isMarked}, index) => (
          <Text key={index} style={[styles.word, GothamFont[isMarked ? 'bold' : 'normal']]}>
            {`${word}\u00a0`}
          </Text>
        ))}
      </View>
    </View>
  );
}

type Props = {data?: readonly VocabularyEntry[]; seriesId?: CourseSeriesId};

/** What the lesson teaches, word by word. */
export function VocabularySection({data, seriesId}: Props) {
  const {vocabulary, vocabularyTips} = useText().lesson;
  if (!data?.length) return null;
  const isList = seriesId === CourseSeriesId.Reach || seriesId === CourseSeriesId.Advance1v1;
  const keyOf = ({id, name}: VocabularyEntry, index: number) => id ?? `${index} ${name}`;
  return (
    <>
      <SectionHeading isInLesson title={vocabulary} extra={isList ? undefined : `（${vocabularyTips}）`} />
      <View style={isList ? styles.list : styles.cards}>
        {data.map((entry, index) =>
          isList ? (
            <ReachWordItem key={keyOf(entry, index)} data={entry} />
          ) : (
            <WordFlipCard key={keyOf(entry, index)} data={entry} />
          ),
        )}
      </View>
    </>
  );
}

const styles = createStyle({
  cards: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 15},
  list: {
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: theme.border_color,
    borderRadius: 14,
  },
  item: {
    gap: 12,
    paddingVertical: 16,
    borderBottomWidth: theme.fine_line.height,
    borderColor: theme.fine_line.backgroundColor,
  },
  name: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    borderRadius: 4,
    fontSize: 18,
    lineHeight: 28,
    color: theme.text_color_strong,
    backgroundColor: '#FFF560',
  },
  wideCard: {width: '100%', height: 172},
  example: {flexDirection: 'row', flexWrap: 'wrap'},
  word: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
});

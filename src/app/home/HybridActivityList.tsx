import {ScrollView, View} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {promotionActivityModel} from '@/models/promotion/promotionActivityModel';
import type {PromotionActivityRecord} from '@/models/promotion/promotionRecords';
import {column, useColumnEdge} from './column';
import {HomeHeading} from './HomeHeading';
import {pressPromotionActivity} from './pressPromotionActivity';

type ItemProps = {data: PromotionActivityRecord; /** It is the only one. */ isSinglePage?: boolean};

const HybridActivityItem = ({data, isSinglePage}: ItemProps) => (
  <TouchableOpacity
    aria-label={data.title}
    style={isSinglePage && styles.onlyItem}
    onPress={() => pressPromotionActivity(data)}>
    <DefaultImage url={data.info?.[0]?.img} style={isSinglePage ? styles.onlyPicture : styles.picture} />
  </TouchableOpacity>
);

const SIDE = toSceneScale(16);

/** Courses around a theme, each a picture that opens it. */
export function HybridActivityList() {
  const text = useText();
  const activities = useModel(promotionActivityModel, state => state.hybridActivities);
  const edge = useColumnEdge();
  if (activities.length === 0) return null;
  return (
    <View style={styles.section}>
      <HomeHeading title={text.home.activityCourse} style={styles.title} />
      {activities.length === 1 ? (
        <HybridActivityItem data={activities[0]} isSinglePage />
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[styles.row, {paddingLeft: edge + SIDE}]}>
          {activities.map(activity => (
            <HybridActivityItem key={activity.id} data={activity} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = createStyle({
  section: {marginBottom: 32},
  title: {marginBottom: 16},
  row: {gap: 20, paddingRight: 16},
  picture: {width: 285, height: 138, borderRadius: 16},
  onlyItem: {...column, paddingHorizontal: 16},
  onlyPicture: {width: '100%', height: 166, borderRadius: 16},
});

import type {ImageSourcePropType} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import amazing from '@/art/placement-tasks-videos/encourage-amazing.svg';
import good from '@/art/placement-tasks-videos/encourage-good.svg';
import wonderful from '@/art/placement-tasks-videos/encourage-wonderful.svg';
import {t, type TextKey} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {Interlude} from './Interlude';

type Encouragement = {title: TextKey; subtitle: TextKey; picture: ImageSourcePropType};

/** By the flag of the set that follows. Each shows Lulo, the mascot, one step higher. */
const ENCOURAGEMENTS: Partial<Record<string, Encouragement>> = {
  L4A: {title: 'placement.courageGoodTitle', subtitle: 'placement.courageGoodSubtitle', picture: good},
  L7A: {title: 'placement.courageAmazingTitle', subtitle: 'placement.courageAmazingSubtitle', picture: amazing},
  L10A: {title: 'placement.courageWonderfulTitle', subtitle: 'placement.courageWonderfulSubtitle', picture: wonderful},
};

/** Most sets of questions have no such page before them. */
export const encouragementOf = (flag: string = '') => ENCOURAGEMENTS[flag];

export const EncouragePage = ({title, subtitle, picture, onRead}: Encouragement & {onRead: () => void}) => (
  <Interlude title={t(title)} subtitle={t(subtitle)} fadeMs={300} onRead={onRead}>
    <Picture source={picture} style={styles.picture} />
  </Interlude>
);

const styles = createStyle({
  picture: {flexShrink: 1, width: 330, height: 352, marginTop: 56},
});

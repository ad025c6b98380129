import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import type {PageWord} from './page-text/pageText';

/** Half of the gap between two words belongs to each of them. */
export const gapsOf = (line: readonly PageWord[], place: number) => [
  !line[place + 1]?.isJoined && styles.after,
  place > 0 && !line[place]!.isJoined && styles.before,
];

const styles = createStyle({before: {paddingLeft: 4}, after: {paddingRight: 4}}, hSceneScale);

import {hSceneScale, toSceneScale} from '@/app/components/kit/style/createStyle';
import {getItemPositionX, getItemPositionY} from '../positions';
import {TEST_THEME} from '../theme';
import {DottedLine} from './DottedLine';
import {Direction, type PlacedLabel} from './partLabels';
import {WordBubble} from './WordBubble';

const LENGTH = 140;
/** Between the line and the name. */
const GAP = 6;
const BUBBLE_HEIGHT = 44;

const toScreen = (value: number) => toSceneScale(value, hSceneScale);

/** The name of a part that was found, beside the picture. */
export function PartLabel({label, color}: {label: PlacedLabel; color?: string}) {
  const {area, direction, offsetHeight, word} = label;
  const isLeft = direction === Direction.Left;
  const outwards = isLeft ? -1 : 1;
  const startX = getItemPositionX(area.x) + (isLeft ? 0 : area.width);
  const startY = getItemPositionY(area.y) + area.height / 2;
  const endX = startX + outwards * LENGTH;
  const endY = startY + offsetHeight;
  const side = isLeft ? {right: toScreen(TEST_THEME.section_width_part - endX)} : {left: toScreen(endX)};
  return (
    <>
      <DottedLine
        from={{x: toScreen(startX), y: toScreen(startY)}}
        to={{x: toScreen(endX - outwards * GAP), y: toScreen(endY)}}
        color={color}
      />
      <WordBubble word={word} style={[side, {top: toScreen(endY - BUBBLE_HEIGHT / 2)}]} />
    </>
  );
}

import {hSceneScale, toSceneScale} from '@/app/components/kit/style/createStyle';
import type {Area, Point, TestOption, TestQuestion} from '@/models/test/testRecords';
import {getItemPositionX, getItemPositionY} from '../positions';
import {TEST_THEME} from '../theme';

const areaOf = ({area}: TestOption): Area => ({x: 0, y: 0, width: 0, height: 0, ...area});

/** How large the picture of a question is and the options beside it, in units of the design. */
export function sizesOf({optionAlign}: TestQuestion) {
  const isPart = optionAlign === 'vertical';
  return {
    isPart,
    sceneWidth: isPart ? TEST_THEME.section_width_part : TEST_THEME.section_width,
    option: isPart
      ? {width: TEST_THEME.part_button_width, height: TEST_THEME.part_button_height}
      : {width: TEST_THEME.selection_button_width, height: TEST_THEME.selection_button_height},
  };
}

type Sizes = ReturnType<typeof sizesOf>;

/** What the child is asked for, one after the other. */
export function targetsOf({options = []}: TestQuestion) {
  const marked = options.filter(({correct}) => correct);
  return marked.length > 0 ? marked : options;
}

/** Where an option flies to: the corner of a box of its size in the middle of its area, from the corner of the picture. */
export function landingOf(dropped: TestOption, {sceneWidth, option}: Sizes): Point {
  const {x, y, width, height} = areaOf(dropped);
  return {x: getItemPositionX(x, sceneWidth, width, option.width), y: getItemPositionY(y, height, option.height)};
}

/** Whether the middle of a dropped option lies within its area. Places are those on the page. */
export function isDroppedIn(option: TestOption, dropped: Area, {sceneWidth}: Sizes, toPage: (point: Point) => Point) {
  const area = areaOf(option);
  const corner = toPage({x: getItemPositionX(area.x, sceneWidth), y: getItemPositionY(area.y)});
  const [x, y] = [dropped.x + dropped.width / 2 - corner.x, dropped.y + dropped.height / 2 - corner.y];
  return x > 0 && y > 0 && x < toSceneScale(area.width, hSceneScale) && y < toSceneScale(area.height, hSceneScale);
}

import {createStyle} from '../../../kit/style/createStyle';

export const dialogueStyles = createStyle({
  face: {width: 40, height: 40, borderRadius: 20},
  bubble: {maxWidth: 262},
});

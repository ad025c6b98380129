/** In units of the 812 by 375 design. */
export const TEST_THEME = {
  /** One half of a page: the picture on one side, the answers on the other. */
  section_width: 334,
  section_height: 375,
  /** A wide picture. */
  section_width_part: 480,
  /** An option beside a wide picture, and one beside half a page. */
  part_button_width: 149,
  part_button_height: 66,
  selection_button_width: 110,
  selection_button_height: 110,
};

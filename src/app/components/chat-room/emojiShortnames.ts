/** The emoji panel's emoji in their order, joined by "|". */
export const EMOJI_SHORTNAMES = [
  ':grinning:|:grimacing:|:grin:|:joy:|:smiley:|:smile:|:sweat_smile:|:laughing:|:innocent:|:wink:|:blush:',
  ':slightly_smiling_face:|:upside_down_face:|:relaxed:|:yum:|:relieved:|:heart_eyes:|:kissing_heart:|:kissing:',
  ':kissing_smiling_eyes:|:kissing_closed_eyes:|:stuck_out_tongue_winking_eye:|:stuck_out_tongue_closed_eyes:',
  ':stuck_out_tongue:|:money_mouth_face:|:nerd_face:|:sunglasses:|:hugging_face:|:smirk:|:no_mouth:',
  ':neutral_face:|:expressionless:|:unamused:|:face_with_rolling_eyes:|:thinking_face:|:flushed:|:disappointed:',
  ':worried:|:angry:|:rage:|:pensive:|:confused:|:slightly_frowning_face:|:persevere:|:confounded:|:tired_face:',
  ':weary:|:triumph:|:open_mouth:|:scream:|:fearful:|:cold_sweat:|:hushed:|:frowning:|:anguished:|:cry:',
  ':disappointed_relieved:|:sleepy:|:sweat:|:sob:|:dizzy_face:|:astonished:|:zipper_mouth_face:|:mask:',
  ':face_with_thermometer:|:sleeping:|:zzz:|:raised_hands:|:clap:|:wave:|:+1:|:-1:|:facepunch:|:fist:|:v:',
  ':ok_hand:|:hand:|:muscle:|:pray:|:point_up:|:point_down:|:point_left:|:point_right:|:heart:|:yellow_heart:',
  ':green_heart:|:blue_heart:|:purple_heart:|:broken_heart:|:two_hearts:|:sparkling_heart:|:star:|:sparkles:',
  ':sunny:|:rainbow:|:umbrella:|:snowflake:|:rose:|:sunflower:|:four_leaf_clover:|:dog:|:cat:|:rabbit:|:bear:',
  ':panda_face:|:tiger:|:apple:|:strawberry:|:watermelon:|:cake:|:icecream:|:tada:|:balloon:|:gift:|:trophy:',
  ':art:|:musical_note:|:books:|:pencil2:|:soccer:|:bike:|:rocket:|:airplane:|:christmas_tree:|:snowman:',
  ':coffee:',
].join('|');

import {Animated, FlatList} from 'react-native';

/**
 * A list whose scrolling moves animated values. `Animated.FlatList` isn't in the browser build, where it would bring all
 * lists into the first download; and its type has every field of a row animated.
 */
export const AnimatedList = Animated.createAnimatedComponent(FlatList) as unknown as typeof FlatList;

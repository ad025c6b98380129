import {StyleSheet, View} from 'react-native';

/** Names a page that has no title to those who hear it. The others see what it is. */
export const HeardTitle = ({title}: {title: string}) => (
  <View accessible role="heading" aria-level={1} aria-label={title} style={StyleSheet.absoluteFill} />
);

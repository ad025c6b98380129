import {useEffect} from 'react';
import {AccessibilityInfo} from 'react-native';

/** Lets phones read a new message aloud. Browsers do so by themselves if its view has a role such as `status`. */
export const useAnnouncement = (text: string) =>
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text]);

import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {CocosBackgroundColor, CocosProd} from '@/constants/classroom';
import {chain} from '@/localization/catalogue';
import {CocosView} from '@/platform/CocosView';
import {useBackHandler} from '../../kit/hooks/useBackHandler';
import {OverlayFrame} from '../../kit/overlay/OverlayFrame';
import type {ClassroomConfig} from './classroomConfig';
import {runEngine} from './runEngine';

/** Covers the app in the class's colour for as long as the classroom is open, and runs the engine. */
export function CocosViewHost({config}: {config: ClassroomConfig}) {
  const [isShown, setShown] = useState(false);
  useEffect(
    () => runEngine(config, () => setShown(true)),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a class keeps what it was entered with
    [],
  );
  // Only the engine's own leave button brings the app back.
  useBackHandler(() => true);
  const backgroundColor = config.cocosBgColor ?? CocosBackgroundColor[CocosProd.english];
  return (
    <OverlayFrame name={chain.classroom.enter} style={{backgroundColor}}>
      {isShown && <CocosView hidden={false} style={StyleSheet.absoluteFill} />}
    </OverlayFrame>
  );
}

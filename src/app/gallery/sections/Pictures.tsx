import {useRef, useState} from 'react';
import {View} from 'react-native';
import bar from '@/art/animations/ColourBar.json';
import loading from '@/art/animations/loadingAnimation.json';
import cheer from '@/art/animations/mascotCheerAnimation.json';
import joy from '@/art/animations/mascotJoyAnimation.json';
import reading from '@/art/animations/mascotLoadingAnimation.json';
import joyPicture from '@/art/mascot/joy.svg';
import {RESOURCE_URL} from '@/constants/config';
import type {AnimationControls} from '@/platform/animationPlayer.types';
import {Button} from '@/app/components/kit/button/Button';
import {PhotoPreview} from '@/app/components/chat-room/PhotoPreview';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {ImageViewer} from '@/app/components/kit/zoom-image/ImageViewer';
import {LottieView} from '@/app/components/kit/lottie-view/LottieView';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {Sample} from '../Sample';

const PAGE = '/book-pages/pip-1.svg';
const covers = ['/covers/english.svg', '/covers/art.svg', '/covers/piano.svg'];

export function Pictures() {
  const [turn, setTurn] = useState(0);
  const paper = useRef<AnimationControls>(null);
  return (
    <>
      <Sample title="Remote picture, a missing one, none">
        <View style={styles.row}>
          <DefaultImage url={covers[turn % covers.length]} style={styles.cover} />
          <DefaultImage url="/covers/missing.svg" style={styles.cover} defaultImageScale={0.7} />
          <DefaultImage url="" style={styles.cover} defaultImageScale={0.5} />
        </View>
        <Button title="Next picture" onPress={() => setTurn(turn + 1)} />
        <Button title="Look closely" onPress={() => ImageViewer.show({source: {uri: RESOURCE_URL + PAGE}})} />
        <Button
          title="Before it is sent from an iPhone"
          onPress={() => PhotoPreview.show(RESOURCE_URL + PAGE, () => Toast.show('Sent'))}
        />
      </Sample>
      <Sample title="While something loads" style={styles.row}>
        <LottieView lottieSource={reading} lottieProps={{autoPlay: true, loop: true}} style={styles.reading} />
        <LottieView lottieSource={loading} lottieProps={{autoPlay: true, loop: true}} style={styles.loading} />
      </Sample>
      <Sample title="After a good result, and after one that can be better" style={styles.dark}>
        <LottieView lottieSource={joy} lottieProps={{autoPlay: true, loop: true}} style={styles.wide} />
        <LottieView lottieSource={cheer} lottieProps={{autoPlay: true, loop: true, speed: 0.8}} style={styles.wide} />
      </Sample>
      <Sample title="Coloured paper, played by a tap">
        <LottieView
          lottieSource={bar}
          lottieViewRef={paper}
          style={styles.paper}
          onPress={() => paper.current?.play()}
        />
      </Sample>
      <Sample title="Still picture for a missing animation">
        <LottieView lottieSource="missing.json" imageSource={joyPicture} style={styles.still} />
      </Sample>
    </>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  cover: {width: 95, height: 112, borderRadius: 8},
  reading: {width: 162, height: 162},
  loading: {width: 109, height: 74},
  dark: {backgroundColor: '#282B31'},
  wide: {width: '100%', height: 174},
  paper: {width: '100%', height: 178},
  still: {width: 120, height: 120},
});

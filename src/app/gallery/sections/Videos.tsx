import {useState} from 'react';
import {View} from 'react-native';
import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {VideoController} from '@/app/components/kit/video-controller/VideoController';
import {playSeries} from '@/app/components/kit/video-player/playSeries';
import {SIDEWAYS, VideoPlayer, VideoPlayerDirection} from '@/app/components/kit/video-player/VideoPlayer';
import {RESOURCE_URL} from '@/constants/config';
import {Sample} from '../Sample';

const series = ['hello', 'duck', 'good-night'].map(name => ({uri: `${RESOURCE_URL}/videos/${name}-song.webm`, name}));
const [hello, duck] = series;

export function Videos() {
  const [report, setReport] = useState('');
  const [isInPage, setInPage] = useState(false);
  const [isPaused, setPaused] = useState(false);
  const reportAs = (what: string) => (item?: (typeof series)[number], duration?: number, position?: number) =>
    setReport([what, item?.name, position, duration].join(' '));
  return (
    <>
      <Sample title="Full screen">
        <Button title="Upright" onPress={() => VideoPlayer.show(hello.uri)} />
        <Button
          title="Songs, one after the other"
          onPress={() =>
            playSeries({series, seriesIndex: 0, startAt: 9, onVideoEnd: reportAs('ended'), onHide: reportAs('closed')})
          }
        />
        <Button
          title="Sideways without buttons"
          onPress={() =>
            VideoPlayer.show(duck.uri, {lock: true, defaultDirection: VideoPlayerDirection.LANDSCAPE}, 5, () =>
              setReport('watched'),
            )
          }
        />
        <Button
          title="A missing video"
          onPress={() => VideoPlayer.show(`${RESOURCE_URL}/videos/none.webm`, SIDEWAYS)}
        />
        <Text style={styles.note}>{report}</Text>
      </Sample>
      <Sample title="Inside a page">
        {isInPage ? (
          <>
            <View style={styles.inPage}>
              <VideoController
                uri={duck.uri}
                lock
                basicMode
                defaultReplay
                forcePause={isPaused}
                onPauseChange={setPaused}
                progressStyle={{style: styles.bar, timestampStyle: styles.time}}
              />
            </View>
            <Button title={isPaused ? 'Go on' : 'Hold it'} onPress={() => setPaused(!isPaused)} />
          </>
        ) : (
          <Button title="Show" onPress={() => setInPage(true)} />
        )}
      </Sample>
    </>
  );
}

const styles = createStyle({
  note: {minHeight: 22, fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  bar: {paddingBottom: 8, paddingLeft: 8, paddingRight: 12},
  time: {width: 40, marginHorizontal: 10},
  inPage: {height: 176, borderRadius: 8, overflow: 'hidden', backgroundColor: 'black'},
});

import Heart from 'lucide-react-native/icons/heart';
import {useState} from 'react';
import {View} from 'react-native';
import {CircleProgress} from '@/app/components/kit/circle-progress/CircleProgress';
import {DashLine} from '@/app/components/kit/dash-line/DashLine';
import {EyeShield} from '@/app/components/kit/eye-shield/EyeShield';
import {Icon} from '@/app/components/kit/icon/Icon';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {Label} from '@/app/components/kit/label/Label';
import {Link} from '@/app/components/kit/link/Link';
import {ProgressBar} from '@/app/components/kit/progress-bar/ProgressBar';
import {ShadowView} from '@/app/components/kit/shadow-view/ShadowView';
import {Stars} from '@/app/components/kit/stars/Stars';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {SwitchSelf} from '@/app/components/kit/switch-self/SwitchSelf';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import coin from '@/art/badge/coin.svg';
import {useText} from '@/localization/catalogue';
import {Sample} from '../Sample';

const clamp = (share: number) => Math.min(1, Math.max(0, share));

export function SmallWidgets() {
  const text = useText();
  const [isOn, setOn] = useState(true);
  const [isLiked, setLiked] = useState(false);
  const [position, setPosition] = useState(0.3);
  const move = (step: number) => setPosition(before => clamp(before + step));
  const px = toSceneScale;
  return (
    <>
      <Sample title="Label, Stars, SwitchSelf, Icon, LineIcon" style={styles.row}>
        <Label title={text.common.trial} size="sm" />
        <Label title={text.common.preview} />
        <Label title={text.common.review} size="lg" color={theme.coral} style={styles.outlined} />
        <Stars number={3.7} />
        <SwitchSelf
          value={isOn}
          onValueChange={next => {
            setOn(next);
            if (next) EyeShield.removeEyeShield();
            else EyeShield.createEyeShield();
          }}
        />
        <Icon source={coin} label="Coins" onPress={() => Toast.show('12')} />
        <Icon label="Like" onPress={() => setLiked(!isLiked)}>
          <LineIcon icon={Heart} color={isLiked ? theme.coral : undefined} isFilled={isLiked} />
        </Icon>
      </Sample>
      <Sample title="Link, I18nText">
        <Text style={styles.text}>
          {text.common.muteTips} <Link value={text.common.gotIt} onPress={() => Toast.show(text.common.gotIt)} />{' '}
          <Link value={text.common.cancel} underline />
        </Text>
        <I18nText style={styles.text}>Emma Watts</I18nText>
        <I18nText style={styles.text}>Emma 小雨</I18nText>
      </Sample>
      <Sample title="DashLine, ShadowView">
        <DashLine width={px(311)} />
        <ShadowView width={px(120)} height={px(64)} borderRadius={px(14)} shadowRadius={px(14)} offsetY={px(4)}>
          <View style={styles.card} />
        </ShadowView>
      </Sample>
      <Sample title="ProgressBar">
        <ProgressBar progress={0.01} />
        <ProgressBar progress={0.6} width={px(311)} height={px(12)} animated />
        <ProgressBar
          draggable
          progress={position}
          bufferProgress={0.7}
          width={px(311)}
          dragCircleWidth={px(20)}
          dragColor={theme.fill_base}
          dragBorderColor={theme.brandPrimary}
          onDragMove={move}
          onDragRelease={move}
          onBarPress={setPosition}
        />
        <Text style={styles.text}>{Math.round(position * 100)} %</Text>
      </Sample>
      <Sample title="CircleProgress" style={styles.row}>
        {[0, 25, 70, 100].map(progress => (
          <CircleProgress
            key={progress}
            progress={progress}
            radius={px(28)}
            borderWidth={px(5)}
            color={theme.brandPrimary}
            bgColor={theme.border_color}
          />
        ))}
      </Sample>
    </>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
  outlined: {borderWidth: 1, backgroundColor: theme.fill_base},
  text: {fontSize: 16, lineHeight: 24, color: theme.text_color_normal},
  card: {width: 120, height: 64, borderRadius: 14, backgroundColor: theme.fill_base},
});

import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useModel} from '@/models/core/Model';
import {userModel} from '@/models/user/userModel';
import {Picture} from '@/platform/Picture';
import {Avatar} from '../avatar/Avatar';
import {LoadingLayer} from '../loading/LoadingLayer';
import {createImageStyle, createStyle, createViewStyle, toSceneScale} from '../style/createStyle';
import {useReportDrawn} from './posterDrawn';
import type {PosterCardData} from './posterData';
import {QrCode} from './QrCode';

export const POSTER_WIDTH = 300;
export const POSTER_HEIGHT = 480;

const AVATAR_BORDER = 2;

/** Stands where a poster will be. */
export const PosterLoading = () => (
  <View style={styles.loading}>
    <LoadingLayer animating />
  </View>
);

/** The picture that a family shares: a poster with the child's face and a QR code that carries the family's share flag. */
export function PosterCard({card}: {card: PosterCardData}) {
  const headerSmall = useModel(userModel, user => user.headerSmall);
  const [drawnUrl, setDrawnUrl] = useState<string>();
  const [hasFace, setHasFace] = useState(false);
  const {backgroundImageUrl, width, height, code, codeX, codeY, codeWidth} = card;
  const isDrawn = drawnUrl === backgroundImageUrl;
  useReportDrawn(isDrawn && hasFace);

  const unit = POSTER_WIDTH / width;
  const avatar = {
    width: card.avatarWidth * unit,
    height: card.avatarHeight * unit,
    borderRadius: card.avatarHeight * unit,
  };
  return (
    <View style={createViewStyle({width: POSTER_WIDTH, height: height * unit})}>
      <Picture
        source={{uri: backgroundImageUrl}}
        fit="cover"
        style={styles.background}
        onLoad={() => setDrawnUrl(backgroundImageUrl)}
      />
      {isDrawn ? (
        <>
          <Avatar
            avatarUri={headerSmall}
            onLoad={() => setHasFace(true)}
            style={[styles.overlay, createViewStyle({left: card.avatarX * unit, top: card.avatarY * unit})]}
            imageStyle={[styles.avatar, createImageStyle(avatar)]}
          />
          <QrCode
            text={code}
            size={toSceneScale(codeWidth * unit)}
            style={[styles.overlay, createViewStyle({left: codeX * unit, top: codeY * unit})]}
          />
        </>
      ) : (
        <LoadingLayer animating />
      )}
    </View>
  );
}

const styles = createStyle({
  loading: {width: POSTER_WIDTH, height: POSTER_HEIGHT},
  background: {...StyleSheet.absoluteFill, width: '100%', height: '100%'},
  overlay: {position: 'absolute'},
  avatar: {borderWidth: AVATAR_BORDER, borderColor: '#FFFFFF'},
});

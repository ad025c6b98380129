import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {createStyle, createViewStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {PosterLoading, usePosterPicture} from '@/app/components/share/PosterCard';
import {useReportDrawn} from '@/app/components/share/posterDrawn';
import {QrCode} from '@/app/components/share/QrCode';
import {STATIC_URL} from '@/constants/config';
import {POSTER_URLS} from '@/constants/promotions';
import {useModel} from '@/models/core/Model';
import type {CustomerPoster} from '@/models/poster/customerModel';
import {userModel} from '@/models/user/userModel';
import {Picture} from '@/platform/Picture';

export type PosterPlace = keyof typeof POSTER_URLS;

/** The measures of a whole poster. */
export const POSTER = {width: 375, height: 565};
const CODE_SIZE = 84;

type Props = {poster: CustomerPoster; location: PosterPlace; posterCode?: string; scale?: number; onFail?: () => void};

/** A poster that invites other families, with the child's face and a code that leads back to the family. */
export function ReferralPoster({poster, location, posterCode, scale = 1, onFail}: Props) {
  const {headerSmall, shareFlag = ''} = useModel(userModel);
  const {isDrawn, retry, events} = usePosterPicture(`${STATIC_URL}/wxx/post/${poster.name}`);
  const [hasFace, setHasFace] = useState(false);
  useReportDrawn(isDrawn && (hasFace || !headerSmall));

  const hasFailed = retry !== undefined;
  const reportFailure = useEffectEvent(() => onFail?.());
  useEffect(() => {
    if (hasFailed) reportFailure();
  }, [hasFailed]);

  const {cid, channel} = poster.locations[location]!;
  const code = posterCode ? `&shareCode=${posterCode}` : '';
  const place = (x: number, y: number) => createViewStyle({left: x * scale, top: y * scale});
  if (retry) return <PosterLoading retry={retry} />;
  return (
    <View style={createViewStyle({width: POSTER.width * scale, height: POSTER.height * scale})}>
      <Picture source={{uri: `${STATIC_URL}/wxx/post/${poster.name}`}} fit="cover" style={styles.picture} {...events} />
      <Avatar
        avatarUri={headerSmall}
        onLoad={() => setHasFace(true)}
        style={[styles.part, place(poster.avatarX, poster.avatarY)]}
        imageStyle={[
          styles.face,
          {width: toSceneScale(40 * scale), height: toSceneScale(40 * scale), borderRadius: toSceneScale(20 * scale)},
        ]}
      />
      <QrCode
        text={`${POSTER_URLS[location]}?cid=${cid}&_c=${channel}&_r=${shareFlag}${code}`}
        size={toSceneScale(CODE_SIZE * scale)}
        style={[styles.part, place(poster.codeX, poster.codeY)]}
      />
    </View>
  );
}

const styles = createStyle({
  picture: {position: 'absolute', width: '100%', height: '100%'},
  part: {position: 'absolute'},
  face: {borderWidth: 2, borderColor: theme.fill_base},
});

import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {ImageViewer} from '@/app/components/kit/zoom-image/ImageViewer';
import {getWholeUrl} from '@/utils/urls';

type Props = {
  /** A path on the resource host. */
  path: string;
  /** A press shows the picture over the whole screen. */
  label?: string;
};

/** A picture among the texts of a lesson. */
export function LessonPicture({path, label}: Props) {
  const uri = getWholeUrl(path);
  const picture = <DefaultImage url={uri} style={styles.picture} />;
  if (!label) return picture;
  return (
    <TouchableOpacity aria-label={label} onPress={() => ImageViewer.show({source: {uri}})}>
      {picture}
    </TouchableOpacity>
  );
}

const styles = createStyle({picture: {width: 335, height: 188, marginVertical: 10, borderRadius: 12}});

import {View} from 'react-native';
import {ActivityImageModal} from '@/app/components/kit/activity-image-modal/ActivityImageModal';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Button} from '@/app/components/kit/button/Button';
import {FixedScrollNotification} from '@/app/components/kit/fix-scroll-notification/FixedScrollNotification';
import {ImageGallery} from '@/app/components/kit/image-gallery/ImageGallery';
import {showOverlay} from '@/app/components/kit/overlay/showOverlay';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {ThemeModal, Type} from '@/app/components/kit/theme-modal/ThemeModal';
import {RESOURCE_URL} from '@/constants/config';
import {useText} from '@/localization/catalogue';

const pictures = ['covers/english.svg', 'covers/art.svg', 'covers/piano.svg'].map(path => `${RESOURCE_URL}/${path}`);

export function NoticesAndPictures() {
  const text = useText();
  return (
    <BasePage showContent navBarProps={{title: 'Notices and pictures'}}>
      <FixedScrollNotification content={[text.common.muteTips, text.common.netError]} />
      <View style={styles.content}>
        <Button
          title="Good news"
          onPress={() => ThemeModal.show({content: text.common.saveSuccess, buttonText: text.common.confirm})}
        />
        <Button
          title="Bad news"
          onPress={() =>
            ThemeModal.show({
              content: text.common.muteTips,
              type: Type.Cry,
              buttonText: text.common.confirm,
              dismissOnTouchOutside: true,
            })
          }
        />
        <Button
          title="Promotion"
          onPress={() =>
            showOverlay(remove => <ActivityImageModal name="Art" src="/covers/art.svg" onClose={remove} />)
          }
        />
        <Button title="Gallery, from the third on" onPress={() => ImageGallery.show(pictures, 2)} />
      </View>
    </BasePage>
  );
}

const styles = createStyle({content: {gap: 16, padding: 16}});

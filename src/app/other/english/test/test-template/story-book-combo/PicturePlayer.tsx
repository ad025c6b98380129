import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {useState} from 'react';
import {View} from 'react-native';
import {showOverlay} from '@/app/components/kit/overlay/showOverlay';
import {RoundIconButton} from '@/app/components/kit/round-icon-button/RoundIconButton';
import {TestStepLabel} from '@/app/components/kit/step-label/TestStepLabel';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {FILE_PREFIX} from '@/constants/app';
import {chain, useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {StoryOverlay} from './StoryOverlay';
import {StoryPager} from './StoryPager';

/** The pictures of a story, one at a time. */
function Pictures({paths}: {paths: readonly string[]}) {
  const {test} = useText();
  const [page, setPage] = useState(0);
  return (
    <View style={styles.frame}>
      <StoryPager
        page={page}
        onPageChange={setPage}
        pages={paths.map(path => (
          <Picture key={path} source={{uri: FILE_PREFIX + path}} fit="stretch" style={styles.picture} />
        ))}
      />
      {paths.length > 1 && <TestStepLabel curIndex={page + 1} totalIndex={paths.length} />}
      {page > 0 && (
        <RoundIconButton
          icon={ChevronLeft}
          label={test.previousPage}
          tone="picture"
          style={[styles.arrow, styles.left]}
          onPress={() => setPage(page - 1)}
        />
      )}
      {page < paths.length - 1 && (
        <RoundIconButton
          icon={ChevronRight}
          label={test.nextPage}
          tone="picture"
          style={[styles.arrow, styles.right]}
          onPress={() => setPage(page + 1)}
        />
      )}
    </View>
  );
}

/** Shows the pictures of a story again, over the page. */
export const PicturePlayer = {
  show: (paths: readonly string[]) =>
    showOverlay(remove => (
      <StoryOverlay name={chain.test.showPicture} enterMs={700} rise={{from: 80, start: 2, end: 5}} onHide={remove}>
        <Pictures paths={paths} />
      </StoryOverlay>
    )),
};

const styles = createStyle({
  frame: {width: 375, height: 200},
  picture: {width: 375, height: 200},
  arrow: {position: 'absolute', top: 85},
  left: {left: 8},
  right: {right: 8},
});

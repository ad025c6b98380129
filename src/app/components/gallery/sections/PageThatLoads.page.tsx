import {useRef, useState} from 'react';
import {useText} from '@/localization/catalogue';
import {pause} from '@/utils/pacing';
import {BasePage} from '../../base-page/BasePage';
import {Button} from '../../button/Button';
import {useFetch} from '../../hooks/useFetch';
import {createStyle} from '../../style/createStyle';

/** Takes a second, fails at first, and each further course is empty. */
export function PageThatLoads() {
  const text = useText();
  const [course, setCourse] = useState(1);
  const runs = useRef(0);
  const {ready, fetchState} = useFetch(async () => {
    runs.current += 1;
    await pause(1000);
    if (runs.current === 1) throw new Error('The first try fails');
  }, [course]);
  return (
    <BasePage
      navBarProps={{title: `${text.common.review} ${course}`}}
      {...fetchState}
      showEmpty={ready && course % 2 === 0}
      emptyPageProps={{
        emptyFooter: () => <Button title="Back to the first" style={styles.button} onPress={() => setCourse(1)} />,
      }}>
      <Button title="Next course" style={styles.button} onPress={() => setCourse(course + 1)} />
    </BasePage>
  );
}

const styles = createStyle({button: {margin: 24, paddingHorizontal: 24}});

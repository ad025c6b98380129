import {useEffect, useState} from 'react';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Button} from '@/app/components/kit/button/Button';
import {DownloadProgressPage} from '@/app/components/tests/download-progress-page/DownloadProgressPage';
import {fileModel} from '@/models/file/fileModel';

const FILES = 24;
const LOST_AT = 9;

/** Files come in, the connection breaks once, and the rest follows after a tap. */
export function Downloads() {
  const [run, setRun] = useState(0);
  const [done, setDone] = useState(0);
  const isLost = run === 0 && done === LOST_AT;
  const isOver = done === FILES;
  useEffect(() => {
    fileModel.setTotalFileCount(FILES);
    fileModel.setDownloadFileCount(done);
    if (isLost || isOver) return undefined;
    const timer = setTimeout(() => setDone(done + 1), 150);
    return () => clearTimeout(timer);
  }, [done, run, isLost, isOver]);
  return (
    <BasePage showContent direction="landscape" navBarProps={{title: 'Downloads'}}>
      <Button title="Once more" onPress={() => setDone(0)} />
      {!isOver && <DownloadProgressPage ready netError={isLost} onRefresh={() => setRun(run + 1)} />}
    </BasePage>
  );
}

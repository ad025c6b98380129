import {useEffect, useState} from 'react';
import {useFilePath} from '@/app/components/books/localFiles';
import {useAudible} from '@/app/components/kit/hooks/useAudible';
import {EVENT_REACH_SENTENCE_PLAY} from '@/constants/events';
import type {MaterialTypeId} from '@/constants/materials';
import {useEvent} from '@/utils/events';
import {PageReader} from './PageReader';
import type {PageSound} from './pageSounds';

/** Reads a page aloud when it comes to the front, and after that the texts that are tapped. */
export function PageSoundPlayer({sounds, typeId}: {sounds: readonly PageSound[]; typeId: MaterialTypeId}) {
  const pathOf = useFilePath();
  const [reader] = useState(() => new PageReader(sounds, typeId, pathOf));
  const isAudible = useAudible(reader.stop);
  useEffect(() => {
    if (isAudible()) reader.readAll();
  }, [reader, isAudible]);
  useEvent(EVENT_REACH_SENTENCE_PLAY, reader.readText);
  return null;
}

import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {RECOGNITION_RECORD_TOTAL_TIME, TARVO_RECOGNITION_VERSION} from '@/constants/tests';
import {recognitionLogModel} from '@/models/test/recognitionLogModel';
import type {RecognitionResponse} from '@/models/test/recognitionModel';
import type {RecognitionAnswer} from '@/models/test/testRecords';
import {userModel} from '@/models/user/userModel';
import {msSince, thisMoment} from '@/utils/clock';
import {useChange} from '../../kit/hooks/useChange';
import {useIsInFront, useScreenBlur} from '../../kit/hooks/useScreenFocus';
import {useSingleRun} from '../../kit/hooks/useSingleRun';
import {useTimers} from '../../kit/hooks/useTimers';
import {useCoverNumber} from '../../kit/overlay/overlays';
import {mayRecord} from '../../permissions/permissions';
import {recognitionCompleteSound, starSound} from '../test-sounds/sounds';
import {scoreSpeech} from './scoring';
import {SpeechRecognizer, type RecognizedCallback} from './SpeechRecognizer';
import {useModelSeconds} from './useModelSeconds';

export type SpeechReports = {
  /** Nothing when an attempt begins, and its score when that has come: also after the control has gone. */
  onRecognitionEnd?: (answer?: RecognitionAnswer) => void;
  /** An attempt has ended without a score, as when the microphone is refused or the network fails. */
  onUnscored?: () => void;
  /** True from before a recording begins until its score, or the failure of it, is there. */
  setIsRecognizing?: (isRecognizing: boolean) => void;
};

type Options = SpeechReports & {
  sentence: string;
  /** The own voice is kept under it. */
  recordName: string;
  /** How the sentence sounds: nobody who still speaks at that pace is cut off. */
  modelUri?: string;
  /** When the child counts as having finished: after so many quiet polls, and this long after the model's length. */
  silence?: {polls: number; ms: number};
  /** The stars of a saved answer. */
  savedStarCount?: number;
  isSilent?: boolean;
  /** A score that the child sees has come. */
  onScored?: (starCount: number) => void;
};

const SILENCE = {polls: 10, ms: 500};
const COMPLETE_SOUND_MS = 500;
const STAR_SOUND_MS = 1400;
const NOT_FOUND = 404;
/** Nobody says anything in less: that was the second tap of a double tap. */
const LEAST_MS = 500;

const toLogged = ({ratio, avgRatio, word_ratio, predict, server_version}: RecognitionResponse) => ({
  ratio,
  word_avg_ratio: avgRatio,
  word_ratio,
  predict,
  client_version: TARVO_RECOGNITION_VERSION,
  server_version,
});

/** Reads aloud, is scored, and again: what every control for speaking does. */
export function useSpeechAttempts({
  sentence,
  recordName,
  modelUri,
  silence = SILENCE,
  savedStarCount,
  isSilent = false,
  onScored,
  onRecognitionEnd,
  onUnscored,
  setIsRecognizing,
}: Options) {
  const [phase, setPhase] = useState<'idle' | 'recording' | 'scoring'>('idle');
  const [starCount, setStarCount] = useState(savedStarCount);
  /** A try without a score takes nothing away from the one before. */
  const lastStarCount = useRef(savedStarCount);
  const [hasFailed, setFailed] = useState(false);
  const [recognizer] = useState(() => new SpeechRecognizer({recognizedCallback: () => undefined}));
  const modelSeconds = useModelSeconds(modelUri);
  const isInFront = useIsInFront();
  const isGone = useRef(false);
  const sounds = useTimers();

  const voicedTries = useRef(0);
  useEffect(() => {
    voicedTries.current = 0;
  }, [sentence, recordName]);

  const finish: RecognizedCallback = (recognized, status, ms) => {
    if (!isGone.current) {
      setPhase('idle');
      setIsRecognizing?.(false);
      setFailed(!recognized);
    }
    const attempt = {corpus: sentence, response_time: Math.round(ms), user: userModel.state.id};
    if (!recognized) {
      recognitionLogModel.uploadLog({...attempt, response_status: status ?? NOT_FOUND});
      setStarCount(lastStarCount.current);
      onUnscored?.();
      return;
    }
    const {result, hasVoice} = recognized;
    if (hasVoice) voicedTries.current += 1;
    const {answer, starCount: stars} = scoreSpeech(result, sentence, hasVoice ? voicedTries.current : 0);
    recognitionLogModel.uploadLog({...attempt, ...toLogged(result), star: stars});
    onRecognitionEnd?.(answer);
    if (isGone.current) return;
    setStarCount(stars);
    lastStarCount.current = stars;
    if (isSilent || !isInFront()) return;
    sounds.after(COMPLETE_SOUND_MS, recognitionCompleteSound);
    sounds.after(STAR_SOUND_MS, () => starSound(stars));
    onScored?.(stars);
  };
  useEffect(() => recognizer.updateRecognizedCallback(finish));

  const stop = () => {
    if (!recognizer.isRecording) return;
    setPhase(before => (before === 'recording' ? 'scoring' : before));
    recognizer.stopRecord();
  };

  const listensSince = useRef(thisMoment());
  const pressStop = () => {
    if (msSince(listensSince.current) >= LEAST_MS) stop();
  };

  const isDropped = useRef(false);
  const {run: record, isRunning: isStarting} = useSingleRun(async () => {
    if (phase !== 'idle') return;
    isDropped.current = false;
    const isAllowed = await mayRecord();
    if (isGone.current) return;
    // The question for it may lie over the page, which then waits.
    if (!isAllowed) return onUnscored?.();
    if (isDropped.current || !isInFront()) return;
    sounds.clear();
    setFailed(false);
    setIsRecognizing?.(true);
    const hasMicrophone = await recognizer.startRecord({
      recognitionSentence: sentence,
      recordName,
      startCallback: () => {
        listensSince.current = thisMoment();
        setPhase('recording');
        setStarCount(undefined);
        onRecognitionEnd?.();
      },
      silenceTriggerCallback: (silentPolls, ms) => {
        if (silentPolls >= silence.polls && ms >= 1000 * modelSeconds.current + silence.ms) stop();
      },
      autoStopProps: {autoStopTime: RECOGNITION_RECORD_TOTAL_TIME, autoStopCallback: stop},
    });
    if (recognizer.isRecording || isGone.current) return;
    setIsRecognizing?.(false);
    if (!hasMicrophone) onUnscored?.();
  });

  const drop = () => {
    isDropped.current = true;
    sounds.clear();
    recognizer.dropRecord();
    if (phase === 'idle') return;
    setPhase('idle');
    setStarCount(lastStarCount.current);
    setIsRecognizing?.(false);
  };

  // Whatever comes before the page needs the microphone, or the quiet.
  useScreenBlur(() => {
    sounds.clear();
    stop();
  });
  // Nobody reads on below a dialog, and what is said about it is no answer.
  const cover = useCoverNumber();
  useChange(cover, undefined, () => cover && stop());
  const release = useEffectEvent(() => {
    isGone.current = true;
    sounds.clear();
    recognizer.destroy();
    if (phase !== 'idle' || isStarting) setIsRecognizing?.(false);
  });
  useEffect(() => {
    isGone.current = false;
    return () => release();
  }, []);

  return {
    isStarting,
    isRecording: phase === 'recording',
    isScoring: phase === 'scoring',
    /** The last recording could not be scored. */
    hasFailed,
    starCount,
    record,
    stop: pressStop,
    /** For a pause: ends the attempt, and no score follows. */
    drop,
  };
}

import {act, render} from '@testing-library/react';
import {SpeechRecognizer} from '@/app/components/sounds/speech/SpeechRecognizer';
import {EVENT_AUDIO_PLAY_END} from '@/constants/events';
import {TestComboType, TestQuestionType} from '@/constants/tests';
import {emitEvent} from '@/utils/events';
import {AnyCombo} from './AnyCombo';
import type {ComboTemplateProps} from './comboTemplate';

jest.mock('@/app/components/permissions/permissions', () => ({ensureAudioPermission: async () => true}));

test.each([
  [false, 0],
  [true, 1],
])(
  'once a child has heard a sentence, its recording starts by itself if the family wants that: %s',
  async (autoRecord, times) => {
    const start = jest.spyOn(SpeechRecognizer.prototype, 'startRecord').mockClear().mockResolvedValue(true);
    const question = {id: 70, type: TestQuestionType.Recognition, statement: 'My cat'};
    const comboTest = {id: 7, type: TestComboType.FreeCombo, tests: [question]};
    const props = {comboTest, autoRecord, fileList: {}, testRecords: [], onWorkChange: () => undefined};
    render(<AnyCombo {...(props as unknown as ComboTemplateProps)} />);
    await act(async () => emitEvent(EVENT_AUDIO_PLAY_END, true));
    expect(start).toHaveBeenCalledTimes(times);
  },
);

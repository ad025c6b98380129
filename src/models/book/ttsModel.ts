import {$api} from '../core/api';
import {Model} from '../core/Model';

type Pronunciation = {
  /** Where the sound lies; absent for what can't be spoken. */
  uri?: string;
};

/** How words are spoken. */
class TtsModel extends Model<Pronunciation> {
  protected initialState: Pronunciation = {};

  getTts = this.request(
    (word: string) => $api.get<Pronunciation>('/s/language-model/translate_tts', {query: {word}}),
    (_, {response}) => response,
  );
}

export const ttsModel = new TtsModel();

import {$staticApi} from '../core/api';
import {Model} from '../core/Model';
import type {AnimationSectionRecord} from './animationRecords';

const CACHED_MS = 60 * 60_000;

type Sections = readonly AnimationSectionRecord[];

/** Sections of the animation tab. They are the same for every child. */
class AnimationModel extends Model<Sections> {
  protected initialState: Sections = [];
  protected readonly keepOnResetStore = true;

  constructor(private readonly file: string) {
    super();
  }

  getData = this.request(
    () => $staticApi.list<Partial<AnimationSectionRecord>>(this.file, {throttle: {duration: CACHED_MS}}),
    (_, {response}) =>
      response.map(({name = '', nameEn = '', listData = [], ...section}) => ({
        ...section,
        name,
        nameEn,
        listData,
      })),
  );
}

export const animationModel = new AnimationModel('/app/parent/animation/data.json');
/** Its sections are placed among those of the first file. */
export const animationOtherModel = new AnimationModel('/app/parent/animation/dataOther.json');

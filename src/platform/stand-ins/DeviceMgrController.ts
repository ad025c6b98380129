import type {NativeModule} from '../native.types';

declare module '../native.types' {
  interface NativeModules {
    /** The phone's microphone and loudspeaker. */
    DeviceMgrController: {
      ReverseAudio: (isReversed: boolean) => void;
      /** How loud a recording is at the moment: 0 to 32767. */
      GetRecordLevel: (id: number) => Promise<number>;
    };
  }
}

export const DeviceMgrController: NativeModule<'DeviceMgrController'> = {
  GetRecordLevel: async (id: number) => (await import('../microphone')).levelOfTake(id),
};

import {STORAGE_FIREBASE_UUID} from '@/constants/storageKeys';
import {APP_IDS} from '@/constants/subjects';
import {storage} from '@/utils/storage';
import {tarvoAnalytic} from './tarvoAnalytic';
import {trackingModel} from './trackingModel';

test('an event says what is known about the app and the device; unknown fields are left out, zeros are not', () => {
  const sent = jest.spyOn(trackingModel, 'tracking').mockImplementation();
  tarvoAnalytic.initAnalytic({app: 'parents', platform: 'app', os: 'android', version: ''});
  tarvoAnalytic.sendAnalyticsEvent({
    event: 'clk_banner_top',
    // English has the id 0.
    appId: APP_IDS.ENGLISH,
    businessEntityId: null,
    props: {id: 0, cid: null},
  });
  expect(sent.mock.calls[0][0]).toEqual({
    app: 'parents',
    os: 'android',
    trackingId: expect.stringMatching(/^[0-9a-f]{32}$/),
    event: 'clk_banner_top',
    appId: APP_IDS.ENGLISH,
    props: {platform: 'app', ts: expect.any(Number), id: 0, cid: null},
  });
  expect(tarvoAnalytic.getTrackingId()).toBe(storage.load(STORAGE_FIREBASE_UUID));
});

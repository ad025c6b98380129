import {STORAGE_FIREBASE_UUID} from '@/constants/storageKeys';
import {storage} from '@/utils/storage';
import {tarvoAnalytic} from './tarvoAnalytic';
import {trackingModel} from './trackingModel';

test('an event carries what is known of app and device; nothing that counts is dropped', () => {
  const sent = jest.spyOn(trackingModel, 'tracking').mockImplementation();
  tarvoAnalytic.initAnalytic({app: 'parents', platform: 'app', os: 'android', version: ''});
  tarvoAnalytic.sendAnalyticsEvent({
    event: 'clk_banner_top',
    appId: 0,
    businessEntityId: null,
    props: {id: 0, cid: null},
  });
  expect(sent.mock.calls[0][0]).toEqual({
    app: 'parents',
    os: 'android',
    trackingId: expect.stringMatching(/^[0-9a-f]{32}$/),
    event: 'clk_banner_top',
    appId: 0,
    props: {platform: 'app', ts: expect.any(Number), id: 0, cid: null},
  });
  expect(tarvoAnalytic.getTrackingId()).toBe(storage.load(STORAGE_FIREBASE_UUID));
});

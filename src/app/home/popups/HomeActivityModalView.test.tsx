import {fireEvent, render, screen} from '@testing-library/react';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import {checkCountStorage} from '@/models/promotion/showRules';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {pressPromotionActivity} from '../pressPromotionActivity';
import {HomeActivityModalView} from './HomeActivityModalView';

jest.mock('../pressPromotionActivity');

test.each([
  ['opens', 'Summer offer', 1],
  ['closes', iconLabel('close'), 0],
])('a family that %s an offer doesn’t see it again the same day', (_, button, openings) => {
  jest.spyOn(tarvoAnalytic, 'sendAnalyticsEvent').mockReturnValue();
  jest.mocked(pressPromotionActivity).mockClear();
  const claim = jest.fn();
  const done = jest.fn();
  const activity = {id: 5, title: 'Summer offer', position: 3};
  const modal = {activity, order: 1, userId: 1, storageKey: button, analyticsType: 'activity', onPress: claim} as never;
  render(<HomeActivityModalView modal={modal} onDone={done} />);
  fireEvent.click(screen.getByRole('button', {name: button}));
  const counts = [claim, jest.mocked(pressPromotionActivity), done].map(({mock}) => mock.calls.length);
  expect([counts, checkCountStorage(button, 9)]).toEqual([[openings, openings, 1], false]);
});

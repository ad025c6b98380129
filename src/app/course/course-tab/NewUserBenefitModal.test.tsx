import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {navigate} from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {activityPopupModel} from '@/models/promotion/activityPopupModel';
import {userModel} from '@/models/user/userModel';
import {NewUserBenefitModal} from './NewUserBenefitModal';

jest.mock('@/app/navigation/navigate');
jest.mock('@/platform/Picture', () => ({
  ...jest.requireActual<object>('@/platform/Picture'),
  prefetchPicture: async () => true,
}));

/** The service's ids of a subject that the child hasn't begun with, and of its offers. */
const [MATH, NEW_USER_OFFER] = [3, 1];
const campaign = {
  ...{type: NEW_USER_OFFER, startTime: '2020-01-01', endTime: '2999-01-01', showCount: 2, appCid: '7'},
  data: {thinking: {image: '/math.png', url: 'https://shop.example/math'}},
};

test.each([
  ['opens what it offers', chain.course.purchase, 1],
  ['can be closed', iconLabel('close'), 0],
])('the offer of a subject %s, and doesn’t come again that day', async (_, name, visits) => {
  jest.mocked(navigate).mockClear();
  serve({'GET /popup-activity/data.json': [campaign], 'GET /s/user': {id: 7, mobile: name}});
  await Promise.all([activityPopupModel.getActivityPopup(), userModel.getUserInfo()]);
  const {rerender} = render(<NewUserBenefitModal key={1} appId={MATH} />, {wrapper: OverlayHost});
  await screen.findByRole('dialog');
  fireEvent.click(screen.getByRole('button', {name}));
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(jest.mocked(navigate).mock.calls).toEqual(
    Array(visits).fill(['PayPage', {url: expect.stringMatching(/^https:\/\/shop.example\/math\?/)}]),
  );
  rerender(<NewUserBenefitModal key={2} appId={MATH} />);
  await act(async () => undefined);
  expect(screen.queryByRole('dialog')).toBeNull();
});

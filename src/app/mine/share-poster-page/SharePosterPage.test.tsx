import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {serve} from '@test/serve';
import {Toast} from '@/app/components/kit/toast/Toast';
import type {CapturedPoster} from '@/app/components/share/CapturedPoster';
import * as sharing from '@/app/components/share/shareToWeChat';
import {chain} from '@/localization/catalogue';
import * as capture from '@/platform/capture';
import {ReferralRulesModal} from './ReferralRulesModal';
import {SharePosterPage} from './SharePosterPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** Whether the picture of a poster can't be fetched. */
let mockFails = false;
jest.mock('./ReferralPoster', () => ({
  ...jest.requireActual('./ReferralPoster'),
  ReferralPoster: ({onFail}: {onFail?: () => void}) => {
    jest.requireActual('react').useEffect(() => void (mockFails && onFail?.()), []);
    return null;
  },
}));
jest.mock('@/app/components/share/CapturedPoster', () => ({
  CapturedPoster: ({onDrawnChange, children}: ComponentProps<typeof CapturedPoster>) => {
    jest.requireActual('react').useEffect(() => onDrawnChange(!mockFails));
    return children;
  },
}));

/** WeChat's numbers of a chat and of the timeline. */
const [CHAT, TIMELINE] = [0, 1];

function open(location: 'home' | 'vipAppointment') {
  const share = jest
    .spyOn(sharing, 'shareToWeChat')
    .mockClear()
    .mockResolvedValue(undefined as never);
  jest.spyOn(capture, 'captureView').mockResolvedValue('poster.png');
  const poster = {name: 'a.png', locations: {[location]: {cid: 1, channel: 'app', disable: false}}};
  serve({'GET /customers/posters': {default: [poster]}});
  render(<SharePosterPage location={location} />);
  return share;
}
const press = async (name: string) => {
  const button = await screen.findByRole('button', {name});
  await act(async () => void fireEvent.click(button));
};

test.each([
  ['scholarship', 'home', /40元奖学金/],
  ['lessons', 'vipAppointment', /获赠2次|立赠2次/],
] as const)('a parent reads that an invitation earns %s, and sends it to friends', async (_, location, reward) => {
  const showRules = jest
    .spyOn(ReferralRulesModal, 'show')
    .mockClear()
    .mockReturnValue(undefined as never);
  const share = open(location);
  await press('分享朋友圈');
  await press('分享微信好友');
  expect(share.mock.calls.map(([, scene]) => scene)).toEqual([TIMELINE, CHAT]);
  expect(document.body.textContent).toMatch(reward);
  fireEvent.click(screen.getByText('活动规则'));
  expect(showRules.mock.lastCall![0].join()).toMatch(reward);
});

test('a parent is told if a poster can’t be fetched, and shares it at the next try', async () => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  mockFails = true;
  const share = open('home');
  await press('分享微信好友');
  expect([toast.mock.calls, share.mock.calls]).toEqual([[[chain.common.netError]], []]);
  mockFails = false;
  await press('分享微信好友');
  expect(share).toHaveBeenCalledTimes(1);
});

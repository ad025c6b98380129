import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as sharing from '@/app/components/share/shareToWeChat';
import * as capture from '@/platform/capture';
import {ReferralRulesModal} from './ReferralRulesModal';
import {SharePosterPage} from './SharePosterPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
jest.mock('./ReferralPoster', () => ({...jest.requireActual('./ReferralPoster'), ReferralPoster: () => null}));
jest.mock('@/app/components/share/CapturedPoster', () => ({
  CapturedPoster: ({onDrawnChange}: {onDrawnChange: (isDrawn: boolean) => void}) => {
    jest.requireActual('react').useEffect(() => onDrawnChange(true), [onDrawnChange]);
    return null;
  },
}));

/** WeChat's numbers of a chat and of the timeline. */
const [CHAT, TIMELINE] = [0, 1];

test.each([
  ['scholarship', 'home', /40元奖学金/],
  ['lessons', 'vipAppointment', /获赠2次|立赠2次/],
] as const)('a parent reads that an invitation earns %s, and sends it to friends', async (_, location, reward) => {
  const share = jest
    .spyOn(sharing, 'shareToWeChat')
    .mockClear()
    .mockResolvedValue(undefined as never);
  const showRules = jest
    .spyOn(ReferralRulesModal, 'show')
    .mockClear()
    .mockReturnValue(undefined as never);
  jest.spyOn(capture, 'captureView').mockResolvedValue('poster.png');
  const poster = {name: 'a.png', locations: {[location]: {cid: 1, channel: 'app', disable: false}}};
  serve({'GET /customers/posters': {default: [poster]}});
  render(<SharePosterPage location={location} />);
  for (const name of ['分享朋友圈', '分享微信好友']) {
    await screen.findByRole('button', {name});
    await act(async () => void fireEvent.click(screen.getByRole('button', {name})));
  }
  expect(share.mock.calls).toEqual([
    ['poster.png', TIMELINE],
    ['poster.png', CHAT],
  ]);
  expect(document.body.textContent).toMatch(reward);
  fireEvent.click(screen.getByText('活动规则'));
  expect(showRules.mock.lastCall![0].join()).toMatch(reward);
});

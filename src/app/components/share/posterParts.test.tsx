import {render} from '@testing-library/react';
import {APP_IDS} from '@/constants/subjects';
import type {PosterType} from '@/models/poster/sharePosterModel';
import {QrCode} from './QrCode';
import {RewardText} from './RewardText';

test('the code of a poster leads to the address of its own family', () => {
  const codeOf = (family: string) =>
    render(<QrCode text={`https://www.example.com/?_r=${family}`} size={100} />).container.innerHTML;
  expect(codeOf('ann')).toBe(codeOf('ann'));
  expect(codeOf('ann')).not.toBe(codeOf('ben'));
});

// What the service grants: lessons for a long course, and yuan of scholarship for a trial or the summer's campaign.
test.each<[PosterType, APP_IDS, string[]]>([
  ['free', APP_IDS.ENGLISH, ['5', '10']],
  ['freeBuy', APP_IDS.PIANO, ['8']],
  ['buy', APP_IDS.ENGLISH, ['40']],
  ['summerBuy', APP_IDS.ENGLISH, ['10', '30']],
])('a parent reads what the poster "%s" earns in subject %d', (type, appId, amounts) => {
  const {container} = render(<RewardText type={type} appId={appId} />);
  expect(container.textContent?.match(/\d+/g)).toEqual(amounts);
});

test.each([
  [APP_IDS.MATH_K12, true],
  [APP_IDS.PIANO, false],
])('in subject %d the reward for a long course is only a maximum: %s', (appId, isMaximum) => {
  const {container} = render(<RewardText type="free" appId={appId} />);
  expect(container.textContent!.includes('最多')).toBe(isMaximum);
});

import {acknowledge, acknowledged, heldGroups, startAcknowledging} from './properties';

const groups = () => heldGroups(acknowledged.getState()).map(({title, openCount}) => [title, openCount]);

test('only what the account still holds has to be accepted, and a missing answer counts as held', () => {
  startAcknowledging({lesson: true, cash: false, fox: true, scholarship: true});
  expect(groups()).toEqual([
    ['帐号资产', 1],
    ['帐号卡券', 1],
  ]);
  acknowledge('cash');
  expect(groups()).toEqual([
    ['帐号资产', 0],
    ['帐号卡券', 1],
  ]);
  startAcknowledging({lesson: false, cash: true, fox: true, scholarship: true, coupon: true});
  expect(groups()).toEqual([['帐号资产', 1]]);
});

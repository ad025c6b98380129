import {render} from '@testing-library/react';
import {AccessibilityInfo} from 'react-native';
import {WordPop} from './WordPop';

test('phones say what a tapped word means', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const entry = {word: 'neck', pos: 'n.', definition: '脖子'};
  const pop = (isKept: boolean) => (
    <WordPop entry={entry} anchor={{left: 0, top: 0, width: 9, height: 9}} isKept={isKept} onToggle={jest.fn()} />
  );
  const {rerender} = render(pop(false));
  rerender(pop(true));
  expect(announce.mock.calls).toEqual([['n.，脖子']]);
});

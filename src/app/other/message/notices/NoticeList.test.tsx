import {render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {SystemMessagePage} from './SystemMessagePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a family that opens its notices by a link can sign in there', () => {
  render(<SystemMessagePage />);
  expect(screen.queryAllByRole('button', {name: chain.goLogin.buttonTitle})).toHaveLength(1);
});

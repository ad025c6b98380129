import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {chain} from '@/localization/catalogue';
import {PlacementSurveyPage} from './survey/PlacementSurveyPage';
import {PlacementPage} from './welcome/PlacementPage';

const mockPages = {push: jest.fn(), replace: jest.fn()};
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => mockPages}));

test('the invitation to the placement leads to the form about the child', () => {
  render(<PlacementPage />);
  fireEvent.click(screen.getByRole('button', {name: chain.placement.welcomeGo}));
  expect(mockPages.push.mock.calls).toEqual([['UserInfoPage']]);
});

test('a link to a survey leads to the form first if the child has no name yet', async () => {
  signIn();
  serve({'GET /s/user': {id: 1, nickname: ''}});
  await act(async () => void render(<PlacementSurveyPage appId={2} />));
  expect(mockPages.replace.mock.calls).toEqual([['UserInfoPage', {appId: 2}]]);
});

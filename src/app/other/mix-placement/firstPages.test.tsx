import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {PlacementSurveyPage} from './survey/PlacementSurveyPage';
import {PlacementPage} from './welcome/PlacementPage';

const mockPages = {push: jest.fn(), replace: jest.fn()};
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => mockPages}));
afterEach(() => tokenModel.clearRefreshInterval());

test('the invitation to the placement leads to the form about the child', () => {
  render(<PlacementPage />);
  fireEvent.click(screen.getByRole('button', {name: chain.placement.welcomeGo}));
  expect(mockPages.push.mock.calls).toEqual([['UserInfoPage']]);
});

test('a link to a survey leads to the form first if the child has no name yet', async () => {
  tokenModel.setToken({access_token: 'a', refresh_token: 'r', expires_in: 7200});
  serve({'GET /s/user': {id: 1, nickname: ''}});
  await act(async () => void render(<PlacementSurveyPage appId={2} />));
  expect(mockPages.replace.mock.calls).toEqual([['UserInfoPage', {appId: 2}]]);
});

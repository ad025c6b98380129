import {reply, serve} from '@test/serve';
import {render, screen} from '@testing-library/react';
import {STORAGE_TOKEN} from '@/constants/storageKeys';
import {chain} from '@/localization/catalogue';
import {storage} from '@/utils/storage';
import {GoLoginPage} from './GoLoginPage';

test('a family whose stored sign-in has ended is asked to sign in', async () => {
  storage.save(STORAGE_TOKEN, {access_token: 'old', refresh_token: 'old', expires_in: 0}, null);
  serve({'POST /s/user/refresh': reply(401)});
  render(<GoLoginPage />);
  expect(screen.queryByText(chain.goLogin.title)).toBeNull();
  expect(await screen.findByText(chain.goLogin.title)).toBeTruthy();
});

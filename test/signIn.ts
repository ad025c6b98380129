import {tokenModel} from '@/models/passport/tokenModel';

/** Signs a family in. When the test has ended, the sign-in is no longer renewed. */
export const signIn = () => tokenModel.setToken({access_token: 'a', refresh_token: 'r', expires_in: 7200});

afterEach(() => tokenModel.clearRefreshInterval());

import {act, renderHook, waitFor} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {useChild} from './useChild';

test('a page waits for the child’s record, and offers a second try if that can’t be loaded', async () => {
  let answer: object = offline;
  serve({'GET /s/user': () => answer});
  const {result} = renderHook(useChild);
  // Nobody is signed in.
  expect(result.current).toMatchObject({child: undefined, fetchState: {showLoading: false, showNetError: false}});

  act(() => signIn());
  expect(result.current).toMatchObject({child: undefined, fetchState: {showLoading: true, showNetError: false}});
  await waitFor(() => expect(result.current.fetchState).toMatchObject({showLoading: false, showNetError: true}));
  expect(result.current.child).toBeUndefined();

  answer = {id: 7};
  act(() => result.current.fetchState.onRetryFetchData());
  await waitFor(() => expect(result.current.child?.id).toBe(7));
  expect(result.current.fetchState).toMatchObject({showLoading: false, showNetError: false});
});

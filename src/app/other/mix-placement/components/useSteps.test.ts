import {renderHook} from '@testing-library/react';
import {changeSignIn} from '@/models/core/signIn';
import {act} from 'react';
import {useSteps} from './useSteps';

test('only what has failed, was changed since or belongs to another child is sent again', async () => {
  const send = jest.fn(async (text: string) => `${text}!`);
  const {result} = renderHook(useSteps);
  const step = (text: string) => result.current('name', text, () => send(text));

  send.mockRejectedValueOnce(new Error('offline'));
  await expect(step('Leo')).rejects.toThrow('offline');
  expect([await step('Leo'), await step('Leo')]).toEqual(['Leo!', 'Leo!']);
  expect(send).toHaveBeenCalledTimes(2);
  await step('Lea');
  await step('Leo');
  expect(send).toHaveBeenCalledTimes(4);
  act(() => changeSignIn());
  await step('Leo');
  expect(send).toHaveBeenCalledTimes(5);
});

import {act, renderHook} from '@testing-library/react';
import {getNetworkStateAsync} from 'expo-network';
import {chain} from '@/localization/catalogue';
import {useNetworkQuestion} from './useQuestions';

jest.mock('@/platform/network', () => jest.requireActual('@/platform/network.ts'));
jest.mock('expo-network', () => ({...jest.requireActual('expo-network'), getNetworkStateAsync: jest.fn()}));

test.each([
  ['on Wi-Fi', {type: 'WIFI', isConnected: true}, undefined],
  ['on the mobile network, which costs money', {type: 'CELLULAR', isConnected: true}, chain.video.noWiFi],
  ['without a connection', {type: 'NONE', isConnected: false}, chain.video.checkNetwork],
])('what a phone %s asks before a film', async (_, state, question) => {
  jest.mocked(getNetworkStateAsync).mockResolvedValue(state as never);
  const ask = jest.fn();
  renderHook(() => useNetworkQuestion({uri: 'https://x.example/a.mp4', ask, onPause: jest.fn(), onAgree: jest.fn()}));
  await act(async () => undefined);
  expect(ask.mock.lastCall?.[0]).toBe(question);
});

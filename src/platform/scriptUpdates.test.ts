import type {ScriptUpdates} from './scriptUpdates.types';

/** The phone, and the newest script that the update service has for it. */
const mockPhone = {isEnabled: false, offered: 1, fetched: 1, running: 1};
jest.mock('expo-updates', () => ({
  __esModule: true,
  get isEnabled() {
    return mockPhone.isEnabled;
  },
  checkForUpdateAsync: async () => {
    if (!mockPhone.isEnabled) throw new Error('This build has no update service');
    return {isAvailable: mockPhone.offered > mockPhone.fetched};
  },
  fetchUpdateAsync: async () => void (mockPhone.fetched = mockPhone.offered),
  reloadAsync: async () => void (mockPhone.running = mockPhone.fetched),
}));
const {scriptUpdates} = jest.requireActual<{scriptUpdates: ScriptUpdates}>('./scriptUpdates.ts');

test('a family is offered a restart only for a newer script, which then runs', async () => {
  expect(await scriptUpdates.sync()).toBe('upToDate');
  mockPhone.isEnabled = true;
  expect(await scriptUpdates.sync()).toBe('upToDate');
  mockPhone.offered = 2;
  expect(await scriptUpdates.sync()).toBe('installed');
  scriptUpdates.restart();
  expect(mockPhone.running).toBe(2);
});

import {storage, type StorageKey} from './storage';

const seen: StorageKey<boolean> = 'seen';
const name: StorageKey<string> = 'name';

beforeEach(() => localStorage.clear());
afterEach(() => jest.useRealTimers());

test('a record lasts as long as it was saved for', () => {
  jest.useFakeTimers();
  storage.save(name, 'Mia', 1000);
  storage.save(seen, true, null);
  jest.advanceTimersByTime(999);
  expect(storage.load(name)).toBe('Mia');
  jest.advanceTimersByTime(1);
  expect(storage.load(name)).toBeUndefined();
  expect(storage.load(seen)).toBe(true);
});

test('ids of one key are listed and cleared without touching its neighbours', () => {
  storage.save(seen, true, null, '12');
  storage.save(seen, true, null, 'mia@example.com#2');
  storage.save(seen, false, null);
  storage.save('seenToo', true, null, '12');
  expect(storage.ids(seen).sort()).toEqual(['12', 'mia@example.com#2']);
  storage.clearIds(seen);
  expect([storage.ids(seen), storage.load(seen), storage.load('seenToo', '12')]).toEqual([[], false, true]);
});

test('too many ids of one key push out its oldest, and no record of another', () => {
  jest.useFakeTimers();
  storage.save(name, 'token', null);
  storage.save(name, 'event', null, '1');
  for (let id = 0; id <= 1000; id++) {
    jest.advanceTimersByTime(1);
    storage.save(seen, true, null, String(id));
  }
  expect([storage.load(name), storage.load(name, '1')]).toEqual(['token', 'event']);
  expect([storage.load(seen, '0'), storage.load(seen, '1')]).toEqual([undefined, true]);
});

test('a record for which a full device has no room is kept until the app ends, in place of the older one', () => {
  jest.spyOn(console, 'log').mockImplementation();
  storage.save(name, 'Mia', null);
  const write = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  expect(storage.save(name, 'Leo', null)).toBe(false);
  storage.save(seen, true, null, '12');
  expect([storage.load(name), storage.ids(seen)]).toEqual(['Leo', ['12']]);
  storage.clearIds(seen);
  write.mockRestore();
  expect([storage.save(name, 'Ada', null), storage.load(name), storage.ids(seen)]).toEqual([true, 'Ada', []]);
  storage.remove(name);
  expect(storage.load(name)).toBeUndefined();
});

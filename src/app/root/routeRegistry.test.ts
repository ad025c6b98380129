import {routeRegistry} from './routeRegistry';

test('every screen has a name of its own', () => {
  const names = routeRegistry.map(({name}) => name);
  expect(names.filter((name, index) => names.indexOf(name) < index)).toEqual([]);
  expect(names).not.toContain('BottomTab');
});

test('a message can open the first page of the account’s deletion, but no later step', () => {
  const steps = routeRegistry.filter(({name, links}) => name.startsWith('Cancellation') && links !== false);
  expect(steps.map(({name}) => name)).toEqual(['CancellationPage']);
});

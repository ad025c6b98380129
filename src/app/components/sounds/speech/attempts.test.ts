import {attemptsReducer, isRecognizing, shownStars, type AttemptEvent, type Attempts} from './attempts';

const listened: AttemptEvent[] = [
  {type: 'asked'},
  {type: 'allowed'},
  {type: 'listened', since: {device: 0, steady: 0}},
];
const scored: AttemptEvent = {type: 'scored', starCount: 4, hasVoice: true};
const failed: AttemptEvent = {type: 'failed', failure: 'scoring'};

test.each<[string, AttemptEvent[], [phase: Attempts['phase'], stars?: number, isAwaited?: boolean]]>([
  ['shows the saved stars until the microphone listens', listened.slice(0, 2), ['opening', 2, true]],
  ['doesn’t make the page wait for a permission', [{type: 'asked'}], ['asking', 2, false]],
  ['hides the stars while the child speaks', listened, ['recording', undefined, true]],
  ['waits for a score', [...listened, {type: 'stopped'}], ['scoring', undefined, true]],
  ['has nothing to score before it listened', [...listened.slice(0, 2), {type: 'stopped'}], ['idle', 2, false]],
  ['goes on asking while a dialog comes', [{type: 'asked'}, {type: 'stopped'}], ['asking', 2, false]],
  ['shows a new score', [...listened, {type: 'stopped'}, scored], ['idle', 4, false]],
  ['keeps the earlier stars after a failure', [...listened, scored, ...listened, failed], ['idle', 4, false]],
  ['keeps the earlier stars after a pause', [...listened, scored, ...listened, {type: 'dropped'}], ['idle', 4, false]],
])('an attempt %s', (_, events, expected) => {
  const state = events.reduce(attemptsReducer, {phase: 'idle', starCount: 2, voicedTries: 0});
  expect([state.phase, shownStars(state), isRecognizing(state)]).toEqual(expected);
});

test('a failure is reported until the next attempt begins', () => {
  const after = (...events: AttemptEvent[]) =>
    events.reduce(attemptsReducer, {phase: 'idle', voicedTries: 0} as Attempts).failure;
  expect([after(...listened, failed), after(...listened, failed, ...listened)]).toEqual(['scoring', undefined]);
});

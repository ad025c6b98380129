import {NavigationRouteContext} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Text} from '@/app/components/kit/text/Text';
import {STORAGE_TOKEN} from '@/constants/storageKeys';
import {chain} from '@/localization/catalogue';
import {resetStore} from '@/models/core/Model';
import {storage} from '@/utils/storage';
import {PlacementGate} from './PlacementGate';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
jest.mock('@/app/components/kit/lazy-page/RoutePage', () => ({
  RoutePage: ({target: [name]}: {target: [string]}) => name,
}));

/** The service's ids of two subjects. Piano has no levels. */
const [ART, PIANO] = [2, 10];

test.each([
  ['has a level in art', ART, {[ART]: {level: 1}}, 'lessons'],
  ['has no level yet', ART, {[ART]: {level: 0}}, 'UserInfoPage'],
  ['has only begun with another subject', ART, {[PIANO]: {level: 1}}, 'UserInfoPage'],
  ['has begun with piano', PIANO, {[PIANO]: {level: 0}}, 'lessons'],
  ['has not begun with piano', PIANO, {[ART]: {level: 1}}, 'UserInfoPage'],
])(
  'lessons are for a child that has begun with them, and others get the placement form: one that %s',
  async (_, appId, userApps, shown) => {
    resetStore();
    signIn();
    serve({'GET /s/user': {id: 7, userApps}});
    const {container} = render(
      <NavigationRouteContext value={{key: 'list', name: 'LessonListPage'}}>
        <PlacementGate appId={appId}>
          <Text>lessons</Text>
        </PlacementGate>
      </NavigationRouteContext>,
    );
    await screen.findByText(shown);
    await act(async () => undefined);
    expect(container.textContent).toBe(shown);
    if (shown !== 'lessons') return;
    // When the sign-in runs out, the form would be wrong here.
    storage.remove(STORAGE_TOKEN);
    act(resetStore);
    await screen.findByText(chain.goLogin.title);
    expect(container.textContent).not.toContain('UserInfoPage');
  },
);

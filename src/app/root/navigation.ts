import {
  createNavigationContainerRef,
  StackActions,
  useNavigation,
  useRoute,
  type NavigationProp,
} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {useMemo, type ComponentType} from 'react';

/**
 * The parameters of each route. A feature adds its screens beside its route table:
 *
 * declare module '@/app/root/navigation' {
 *   interface Routes {
 *     LessonDetailPage: {lessonId: number};
 *   }
 * }
 */
export interface Routes {
  BottomTab: undefined;
  HomePage: undefined;
  CoursePage: undefined;
  AnimationPage: undefined;
  MinePage: undefined;
}

export type RouteName = keyof Routes;

/** One screen in a feature's route table. The route's parameters reach it as its properties. */
export type RouteEntry = {
  name: RouteName;
  component: ComponentType<never> & {preload?: () => Promise<unknown>};
  options?: StackNavigationOptions;
};

/** A route with its parameters, which may be left out when none is needed. */
type Target<Name extends RouteName> = Routes[Name] extends undefined
  ? [name: Name]
  : object extends Routes[Name]
    ? [name: Name, params?: Routes[Name]]
    : [name: Name, params: Routes[Name]];

const TABS: readonly RouteName[] = ['HomePage', 'CoursePage', 'AnimationPage', 'MinePage'];

/** Longest wait for a screen's code before the screen opens with a spinner. */
const MOST_LOADING_MS = 100;

const preloads = new Map<string, () => Promise<unknown>>();

/** Tells how a route's code is fetched, so that `navigate` can have it ready. */
export const registerPreload = (name: string, preload: () => Promise<unknown>) => void preloads.set(name, preload);

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

async function ready(name: string) {
  const wait = new Promise(resolve => setTimeout(resolve, MOST_LOADING_MS));
  // A failed download shows on the screen itself, with a way to try again.
  await Promise.race([
    preloads
      .get(name)?.()
      .catch(() => undefined),
    wait,
  ]);
  return navigationRef.isReady();
}

/** The open screen's parameters stay where the new ones say nothing. */
function withOpenParams(name: string, params?: object) {
  const open = navigationRef.getRootState()?.routes.findLast(route => route.name === name);
  return open?.params || params ? {...open?.params, ...params} : undefined;
}

/** Opens a screen, or returns to it when it is already open. Works from anywhere, the four tabs included. */
export async function navigate<Name extends RouteName>(...[name, params]: Target<Name>) {
  if (!(await ready(name))) return;
  if (TABS.includes(name)) navigationRef.navigate('BottomTab', {screen: name, params}, {pop: true});
  else navigationRef.navigate(name as string, withOpenParams(name, params), {pop: true});
}

/** Opens a screen on top, also when the same one is open below. */
export async function push<Name extends RouteName>(...[name, params]: Target<Name>) {
  if (await ready(name)) navigationRef.dispatch(StackActions.push(name, params));
}

/**
 * Navigation for a page. `goBack` and `replace` act on the page that calls them: once it has been left, they do
 * nothing, so a request that ends late closes no other page.
 */
export function usePageNavigation() {
  const navigation = useNavigation<NavigationProp<Record<string, object | undefined>>>();
  const {key} = useRoute();
  return useMemo(() => {
    const onThisPage = (action: ReturnType<typeof StackActions.pop | typeof StackActions.replace>) => {
      const state = navigation.getState();
      if (state?.routes.some(route => route.key === key))
        navigation.dispatch({...action, source: key, target: state.key});
    };
    return {
      navigate,
      push,
      goBack: () => onThisPage(StackActions.pop()),
      replace: async <Name extends RouteName>(...[name, params]: Target<Name>) => {
        if (await ready(name)) onThisPage(StackActions.replace(name, params));
      },
      isFocused: navigation.isFocused,
      addListener: navigation.addListener,
      setOptions: ({animationEnabled, ...options}: {animationEnabled?: boolean; gestureEnabled?: boolean}) =>
        navigation.setOptions(
          animationEnabled === undefined ? options : {...options, animation: animationEnabled ? 'default' : 'none'},
        ),
    };
  }, [navigation, key]);
}

import {
  createNavigationContainerRef,
  StackActions,
  useNavigation,
  useRoute,
  type EventArg,
  type NavigationAction,
  type NavigationProp,
} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {useCallback, useEffect, useEffectEvent, useMemo, useRef, type FunctionComponent} from 'react';
import type {APP_IDS} from '@/constants/subjects';
import {watchSignIn} from '@/models/core/signIn';
import {pause} from '@/utils/pacing';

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
  /** Shows what is sold in the subject. The time, in unix seconds, tells a second wish for it from the first. */
  HomePage: {appId?: APP_IDS; timestamp?: number};
  CoursePage: undefined;
  AnimationPage: undefined;
  MinePage: undefined;
}

export type RouteName = keyof Routes;

/** Routes that open without parameters, for tables that name them. */
export type PlainRoute = {
  [Name in RouteName]: undefined extends Routes[Name] ? Name : object extends Routes[Name] ? Name : never;
}[RouteName];

/** Parameters of a screen that is still to be built. */
export type AnyParams = object | undefined;

/** What a text can stand for. Records and functions come from the app's own screens only. */
type TextKind<Value> = Value extends string
  ? 'text'
  : Value extends number
    ? 'number'
    : Value extends boolean
      ? 'flag'
      : never;

type LinkKind<Value> = undefined extends Value ? `${TextKind<NonNullable<Value>>}?` : TextKind<Value>;

type IsLeftOut<Value> = undefined extends Value ? ([LinkKind<Value>] extends [never] ? true : false) : false;

/**
 * What links bring, with a "?" where the page can do without: `{lessonId: 'number', isReview: 'flag?'}`. A record that
 * the page needs can't be written here, so that no link opens such a page. What only the app's own pages may ask for is
 * `false`.
 */
type LinkKinds<Params> = {
  [Key in keyof Params as IsLeftOut<Params[Key]> extends true ? never : Key]-?:
    LinkKind<Params[Key]> | (undefined extends Params[Key] ? false : never);
};

type PropertiesOf<Name extends RouteName> = Routes[Name] extends undefined ? object : NonNullable<Routes[Name]>;

type Entry<Name extends RouteName> = {
  name: Name;
  component: FunctionComponent<PropertiesOf<Name>> & {preload?: () => Promise<unknown>};
  options?: StackNavigationOptions;
  /** Whether a link's parameters are enough together, where one of them decides whether another is needed. */
  accepts?: (params: PropertiesOf<Name>) => boolean;
} & (object extends LinkKinds<PropertiesOf<Name>> ? {links?: false} : {links: LinkKinds<PropertiesOf<Name>> | false});

/**
 * One screen in a feature's route table. The route's parameters reach it as its properties. Links bring texts, so
 * `links` tells what each of them stands for; what it doesn't name never reaches the page.
 */
export type RouteEntry = {[Name in RouteName]: Entry<Name>}[RouteName];

/** A route with its parameters, which may be left out when none is needed. */
type Target<Name extends RouteName> = Routes[Name] extends undefined
  ? [name: Name]
  : object extends Routes[Name]
    ? [name: Name, params?: Routes[Name]]
    : [name: Name, params: Routes[Name]];

const TABS: readonly RouteName[] = ['HomePage', 'CoursePage', 'AnimationPage', 'MinePage'];

/** Longest wait for a screen's code before the screen opens with a spinner. */
const MOST_LOADING_MS = 100;

const routes = new Map<string, RouteEntry>();

/** Lets the screens of a table be opened by name. */
export const registerRoutes = (entries: readonly RouteEntry[]) =>
  entries.forEach(entry => void routes.set(entry.name, entry));

/** What a route shows. Whoever draws it within another page gives it no parameters. */
export const pageOf = (name: RouteName) => routes.get(name)?.component as FunctionComponent | undefined;

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

async function ready(name: string) {
  const wait = pause(MOST_LOADING_MS);
  // A failed download shows on the screen itself, with a way to try again.
  await Promise.race([
    routes
      .get(name)
      ?.component.preload?.()
      .catch(() => undefined),
    wait,
  ]);
  return navigationRef.isReady();
}

/** The open screen's parameters stay where the new ones say nothing. Those of the tabs name the one last asked for. */
function withOpenParams(name: RouteName, params?: object) {
  if (name === 'BottomTab') return params;
  const open = navigationRef.getRootState()?.routes.findLast(route => route.name === name);
  return open?.params || params ? {...open?.params, ...params} : undefined;
}

async function open(name: RouteName, params: object | undefined, keepsOpenParams: boolean) {
  if (!(await ready(name))) return;
  if (TABS.includes(name)) navigationRef.navigate('BottomTab', {screen: name, params}, {pop: true});
  else navigationRef.navigate(name as string, keepsOpenParams ? withOpenParams(name, params) : params, {pop: true});
}

/** Opens a screen, or returns to it when it is already open. Works from anywhere, the four tabs included. */
export const navigate = <Name extends RouteName>(...[name, params]: Target<Name>) => open(name, params, true);

/** As `navigate`, for links: a screen that is already open keeps nothing of what it showed before. */
export const navigateAfresh = <Name extends RouteName>(...[name, params]: Target<Name>) => open(name, params, false);

/** Opens a screen on top, also when the same one is open below. */
export async function push<Name extends RouteName>(...[name, params]: Target<Name>) {
  if (await ready(name)) navigationRef.dispatch(StackActions.push(name, params));
}

const FLAGS = new Map([
  ['true', true],
  ['1', true],
  ['false', false],
  ['0', false],
]);

/** What a link's text means; nothing when it does not fit. All numbers of routes are whole. */
function readText(text: string, kind: string) {
  if (kind === 'text') return text;
  if (kind === 'flag') return FLAGS.get(text);
  return /^-?\d{1,15}$/.test(text) ? Number(text) : undefined;
}

/**
 * Opens the screen that a link names, with the link's texts turned into what the route takes. A name that no table
 * holds, a text that does not fit and a missing one that the page needs open nothing.
 */
export async function navigateByTexts(name: string, texts: Record<string, string | undefined>) {
  const entry = routes.get(name);
  if (!entry || entry.links === false) return;
  const params: Record<string, string | number | boolean> = {};
  for (const [key, kind] of Object.entries<string | false>(entry.links ?? {})) {
    if (kind === false) continue;
    const text = texts[key];
    if (text) {
      const value = readText(text, kind.replace('?', ''));
      if (value === undefined) return;
      params[key] = value;
    } else if (!kind.endsWith('?')) return;
  }
  const accepts = entry.accepts as ((given: object) => boolean) | undefined;
  if (accepts?.(params) === false) return;
  await open(entry.name, params, false);
}

/** Tells whether the parent is still on the same page. */
export const keyOfOpenPage = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/**
 * For code without a page of its own that awaits an answer and then shows something: whether the same family is still
 * where it was.
 *
 * const isStillHere = watchPage();
 * const {response} = await reportModel.load(id);
 * if (isStillHere()) navigate('ReportPage', {report: response});
 */
export function watchPage() {
  const isSameSignIn = watchSignIn();
  const page = keyOfOpenPage();
  return () => isSameSignIn() && page === keyOfOpenPage();
}

/**
 * The way to close the page that is open now, for what lies above it and has no page of its own. Once it has been left,
 * nothing happens.
 */
export function closerOfOpenPage() {
  const source = navigationRef.getRootState()?.routes.at(-1)?.key;
  return () => {
    const state = navigationRef.getRootState();
    if (source && state?.routes.some(({key}) => key === source))
      navigationRef.dispatch({...StackActions.pop(), source, target: state.key});
  };
}

/**
 * Navigation for a page. `goBack`, `replace` and `push` act on the page that calls them: once it has been left, they do
 * nothing, so a request that ends late neither closes nor covers another page.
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
      /** Opens a screen on top of this page, once however quickly it is asked for, and on no other page. */
      push: async <Name extends RouteName>(...[name, params]: Target<Name>) => {
        if ((await ready(name)) && navigation.isFocused()) navigation.dispatch(StackActions.push(name, params));
      },
      goBack: () => onThisPage(StackActions.pop()),
      replace: async <Name extends RouteName>(...[name, params]: Target<Name>) => {
        if (await ready(name)) onThisPage(StackActions.replace(name, params));
      },
      /** Closes this page and puts another in the place of the one below. */
      replaceBelow: async <Name extends RouteName>(...[name, params]: Target<Name>) => {
        if (!(await ready(name))) return;
        const {routes: opened, key: target} = navigation.getState();
        const below = opened[opened.findIndex(route => route.key === key) - 1];
        onThisPage(StackActions.pop());
        if (below) navigation.dispatch({...StackActions.replace(name, params), source: below.key, target});
      },
      isFocused: navigation.isFocused,
      addListener: navigation.addListener,
      /** Lays new parameters over those of this page. */
      setParams: navigation.setParams,
      setOptions: ({animationEnabled, ...options}: {animationEnabled?: boolean; gestureEnabled?: boolean}) =>
        navigation.setOptions(
          animationEnabled === undefined ? options : {...options, animation: animationEnabled ? 'default' : 'none'},
        ),
    };
  }, [navigation, key]);
}

/**
 * Asks before the page closes, whichever way a parent leaves it: the bar's icon, the phone's or the browser's back, a
 * swipe. `ask` puts the question and calls `leave` when the parent means it. Returns the way to close the page unasked,
 * for after a save.
 */
export function useLeaveGuard(isOn: boolean, ask: (leave: () => void) => void) {
  const navigation = useNavigation();
  const {goBack} = usePageNavigation();
  const isDone = useRef(false);
  const guard = useEffectEvent((event: EventArg<'beforeRemove', true, {action: NavigationAction}>) => {
    if (!isOn || isDone.current) return;
    event.preventDefault();
    ask(() => navigation.dispatch(event.data.action));
  });
  useEffect(() => navigation.addListener('beforeRemove', event => guard(event)), [navigation]);
  return useCallback(() => {
    isDone.current = true;
    goBack();
  }, [goBack]);
}

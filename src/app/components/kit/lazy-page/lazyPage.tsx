import {useEffect, useState, type ComponentType, type FunctionComponent} from 'react';
import {ActivityIndicator} from 'react-native';
import {hasUnsavedWork} from '@/app/navigation/unsavedPages';
import {reloadNewerApp} from '@/platform/newerApp';
import {theme} from '../theme/theme';
import {PageFailure, PagePlace} from './PageFailure';

type State = 'loading' | 'ready' | 'failed';

type LazyPage<Props> = FunctionComponent<Props> & {preload: () => Promise<unknown>};

/**
 * A screen whose code is fetched when it is first opened. Once fetched it is drawn at once; until then there is a
 * spinner, and a failed fetch shows a page that tries again.
 */
export function lazyPage<Props extends object>(load: () => Promise<ComponentType<Props>>): LazyPage<Props> {
  let Page: ComponentType<Props> | undefined;
  let loading: Promise<void> | undefined;
  let failures = 0;

  const preload = () => {
    loading ??= load().then(
      loaded => {
        Page = loaded;
      },
      error => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  };

  /** Files that are refused again and again may be those of an app that has been replaced. */
  async function failsForGood() {
    failures += 1;
    return failures < 2 || hasUnsavedWork() || !(await reloadNewerApp());
  }

  function Lazy(props: Props) {
    const [state, setState] = useState<State>(Page ? 'ready' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      let isGone = false;
      const settle = (next: State) => () => isGone || setState(next);
      preload().then(settle('ready'), async () => (await failsForGood()) && settle('failed')());
      return () => {
        isGone = true;
      };
    }, [state]);

    if (Page && state === 'ready') return <Page {...props} />;
    if (state === 'failed') return <PageFailure onRetry={() => setState('loading')} />;
    return (
      <PagePlace>
        <ActivityIndicator color={theme.brandPrimary} />
      </PagePlace>
    );
  }
  return Object.assign(Lazy, {preload});
}

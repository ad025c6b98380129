import type {ComponentType} from 'react';
import type {RouteEntry} from '@/app/navigation/routeTable';

/** A route's screen, whose properties are the route's parameters. */
export function toScreen({component}: RouteEntry) {
  const Page = component as ComponentType<object>;
  return function Screen({route}: {route: {params?: object}}) {
    return <Page {...route.params} />;
  };
}

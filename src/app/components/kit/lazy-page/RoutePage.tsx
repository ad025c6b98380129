import {createElement} from 'react';
import {pageOf, type RouteName} from '@/app/navigation/routeTable';

/** A page within another one, where features don't know each other. */
export function RoutePage({name}: {name: RouteName}) {
  const page = pageOf(name);
  return page ? createElement(page) : null;
}

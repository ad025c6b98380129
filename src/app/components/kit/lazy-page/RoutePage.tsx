import {createElement} from 'react';
import {pageOf, type RouteName, type Target} from '@/app/navigation/routeTable';

/** A page within another one, where features don't know each other. */
export function RoutePage<Name extends RouteName>({target: [name, params]}: {target: Target<Name>}) {
  const page = pageOf(name);
  return page ? createElement(page, params) : null;
}

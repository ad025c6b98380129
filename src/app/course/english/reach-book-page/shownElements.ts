import {PluginId} from '@/constants/materials';
import type {PageElement} from '@/models/lesson/materialRecords';
import {inOrderOfZ} from './pageSounds';

const isForTeachers = ({mark}: PageElement) => mark?.includes('teacher') ?? false;

/** What a child sees of a page, from the rearmost to the foremost. */
export function shownElements(page: readonly PageElement[]): PageElement[] {
  const all = page.flatMap(element => [element, ...(element.plugins ?? [])]);
  const hidden = new Set(all.filter(isForTeachers).flatMap(({linkIds}) => linkIds ?? []));
  const isShown = (element: PageElement) => {
    const {pluginId, id, logoUri, words, groups} = element;
    if (isForTeachers(element)) return false;
    if (pluginId === PluginId.Image) return Boolean(logoUri) && !(id !== undefined && hidden.has(id));
    return pluginId === PluginId.Text && Boolean(words ?? groups);
  };
  const inOrder = (elements: readonly PageElement[]) => {
    const sorted = inOrderOfZ(elements);
    return [...sorted.filter(({background}) => background), ...sorted.filter(({background}) => !background)];
  };
  return inOrder(page).flatMap(element => {
    if (element.pluginId !== PluginId.Container) return isShown(element) ? [element] : [];
    return isForTeachers(element) ? [] : [{...element, plugins: (element.plugins ?? []).filter(isShown)}];
  });
}

/** Whether anything on a page has to be loaded before it can be seen. */
export const hasPictures = (page: readonly PageElement[] = []) =>
  shownElements(page)
    .flatMap(({plugins, ...element}) => [element, ...(plugins ?? [])])
    .some(({pluginId, bgUri}) => pluginId === PluginId.Image || (pluginId === PluginId.Container && bgUri));

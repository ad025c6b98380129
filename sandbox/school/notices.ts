import type {Account} from '../world.ts';
import {inLanguageOf, once, readData, type Text} from './data.ts';
import {linkTo} from './links.ts';

type Source = {
  kind: 'system' | 'welfare';
  hoursAgo: number;
  title: Text;
  text: Text;
  button?: Text;
  picture?: string;
  leadsTo?: string;
};
/** The numbers that the service gives the two kinds. */
export const NOTICES = {system: 3, welfare: 4};

const notices = once(() => readData<Source[]>('notices'));

/** What the school tells parents. How much of it is unread, each child's family sees by itself. */
export class Notices {
  private readonly startedAt = Math.floor(Date.now() / 1000);
  private readonly readBy = new Set<string>();

  /** All notices of a kind in the family's language, the newest first. */
  of(target: number, family: Account, serviceUrl: string) {
    return notices()
      .map((notice, index) => ({...notice, id: 8001 + index}))
      .filter(({kind}) => NOTICES[kind] === target)
      .map(({id, hoursAgo, title, text, button, picture, leadsTo}) => ({
        id,
        title: inLanguageOf(family, title),
        body: inLanguageOf(family, text),
        notifyAt: this.startedAt - hoursAgo * 3600,
        action: linkTo(leadsTo, serviceUrl),
        actionTitle: button ? inLanguageOf(family, button) : '',
        image: picture && `/${picture}.svg`,
      }));
  }

  /** What came in the last days is new, until it is read. */
  unread = (target: number, childId: number) =>
    this.readBy.has(`${childId} ${target}`)
      ? 0
      : notices().filter(({kind, hoursAgo}) => NOTICES[kind] === target && hoursAgo < 72).length;

  read = (target: number, childId: number) => void this.readBy.add(`${childId} ${target}`);
}

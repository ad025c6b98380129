import {findPackage} from './products.ts';

/** Where the messages and promotions of `data/` lead: a page of the app. */
const pages: Record<string, string | undefined> = {
  schedule: 'SchedulePage',
  'art comment': 'CommentsPage',
  package: 'PeriodDetailPage',
  'share poster': 'SharePosterPage?location=home',
  'coin mall': 'MallPage',
  'level check': 'PlacementPage',
  'picture books': 'PictureBookPage',
  scholarship: 'ScholarshipPage',
  'customer service': 'CustomerServiceChatPage',
  songs: 'VideoVenuePage',
  'book videos': 'BookVideoPage?courseId=2',
  guide: 'StarterGuidePage',
  'activity lesson': 'LessonListPage?appId=2&seriesId=17',
};

/** The page where a product is sold. */
export const productPage = (serviceUrl: string, key: string) => `${serviceUrl}/campaigns/${findPackage(key)?.id}?cid=3`;

/** The link of a message; a product is sold on a page of the service's web site. */
export function linkTo(target: string | undefined, serviceUrl: string) {
  if (!target) return '';
  if (target.startsWith('product ')) return productPage(serviceUrl, target.slice('product '.length));
  return `app://${pages[target] ?? 'HomePage'}`;
}

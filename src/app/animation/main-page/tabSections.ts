import {STATIC_URL} from '@/constants/config';
import {isZh} from '@/localization/language';
import type {AnimationCourseEntry, AnimationSectionRecord, TextbookRecord} from '@/models/animation/animationRecords';
import {isOwnedCourse} from '@/models/animation/bookVideoModel';

type Sections = readonly AnimationSectionRecord[];

export const localName = ({name, nameEn}: Pick<AnimationCourseEntry, 'name' | 'nameEn'>) => (isZh() ? name : nameEn);
export const localLogo = ({logoUrl, logoUrlEn}: AnimationCourseEntry) => {
  const path = isZh() ? logoUrl : logoUrlEn;
  return path && `${STATIC_URL}${path}`;
};

/** What the tab shows, in order: free lists and what the child has, then the other sections of `others`. */
export function tabSections(main: Sections, others: Sections, textbooks: readonly TextbookRecord[]): Sections {
  const isOwned = ({courseId}: AnimationCourseEntry) => isOwnedCourse(textbooks, courseId);
  const isOfChild = ({isFree = false, listData}: AnimationSectionRecord) => isFree || listData.some(isOwned);

  const sections = main.filter(isOfChild);
  for (const section of others) {
    const listData = section.buyVisible ? section.listData.filter(isOwned) : section.listData;
    if (listData.length === 0) continue;
    const {appId} = section;
    const sameSubject = appId === undefined ? -1 : sections.findLastIndex(one => one.appId === appId);
    sections.splice(sameSubject < 0 ? sections.length : sameSubject + 1, 0, {...section, listData});
  }
  return [...sections.filter(isOfChild), ...sections.filter(section => !isOfChild(section))];
}

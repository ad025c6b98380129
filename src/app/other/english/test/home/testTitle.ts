import {TestType} from '@/constants/tests';
import {t, type TextKey} from '@/localization/catalogue';
import {formatField} from '@/localization/language';
import type {TestInfoRecord} from '@/models/test/testRecords';
import {getLessonName} from '@/utils/lessonNames';

const OF_COURSES: Partial<Record<TestType, TextKey>> = {
  [TestType.Upgrade]: 'course.upgradeTest',
  [TestType.UpgradeReview]: 'course.upgradePreview',
  [TestType.Grade]: 'course.degreeTest',
  [TestType.GradeReview]: 'course.degreeReview',
};
const OF_LESSONS: Partial<Record<TestType, TextKey>> = {
  [TestType.Unit]: 'common.unitTest',
  [TestType.UnitReview]: 'common.unitReview',
  [TestType.Preview]: 'common.preview',
};

/** As in "Lesson 12 Preview". */
export function titleOf(test: TestInfoRecord, testType: TestType) {
  const ofCourse = OF_COURSES[testType];
  const name = ofCourse ? test[formatField('name', false) as 'name' | 'nameEn'] : getLessonName(test.name);
  return [name, t(ofCourse ?? OF_LESSONS[testType] ?? 'common.review')].join(' ').trim();
}

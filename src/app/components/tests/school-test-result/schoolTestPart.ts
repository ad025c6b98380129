import type {ImageSourcePropType} from 'react-native';
import type {TestCategoryType, TestType} from '@/constants/tests';

/** A part of the practice of a lesson at a school, as its card and its title show it. */
export type CategoryEntry = {
  category: TestCategoryType;
  /** In Chinese, whatever the app speaks. */
  title: string;
  /** Absent where no title card stands before the part. */
  titleEn?: string;
  image: ImageSourcePropType;
  /** Shown also when the lesson has no questions of it. */
  required?: boolean;
};

/** Which part of the practice is done. */
export type SchoolTestPart = {
  courseId: number;
  lessonId: number;
  /** A `TestCategoryType`, in any letter case. */
  category: string;
  testType: TestType;
  /** The parts of a starter lesson, between which the child moves by a bar; lessons at schools have cards instead. */
  categoryList?: readonly CategoryEntry[];
  showCategoryButton?: boolean;
};

import {BasePage} from '@/app/components/base-page/BasePage';

/** The classes that are over. */
export const LessonTabCon = (_props: {pageType: string}) => <BasePage isChildComponent showEmpty />;

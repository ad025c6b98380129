import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {navigate} from '@/app/navigation/navigate';
import {CourseSeriesId} from '@/constants/courses';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {LevelTests} from './LevelTests';

jest.mock('@/app/navigation/navigate');

test('a child is offered the final test once it has finished all lessons of its level', async () => {
  const load = (finishedLessons: number) => {
    const course = {id: 2, seriesId: CourseSeriesId.Base, enabled: true, active: true, totalLessons: 12};
    serve({'GET /progress/courses': [{...course, finishedLessons}]});
    return act(() => userCourseListModel.getCourseList(false));
  };
  const offer = () => screen.queryByText(chain.course.upgradeTestNow);
  await load(11);
  render(<LevelTests courseId={2} suggests="always" />, {wrapper: OverlayHost});
  expect(offer()).toBeNull();
  await load(12);
  fireEvent.click(offer()!);
  const finalTest = expect.objectContaining({courseId: 2, testType: TestType.Upgrade});
  expect(navigate).toHaveBeenCalledWith('TestPage', finalTest);
});

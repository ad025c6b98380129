import {artActivities, summerCourses} from '../school/activities.ts';
import type {Service} from '../service.ts';

/** The files of the static host that tell which lessons can be booked beside a course. */
export default function activities(service: Service) {
  service.staticJson('/app/parent/july-course/data.json', summerCourses);
  service.staticJson('/app/parent/activity-course/data.json', artActivities);
}

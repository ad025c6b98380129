import {artActivities, summerCourses} from '../school/activities.ts';
import type {Service} from '../service.ts';

/** The files of the static host that list the extra lessons of summer courses and other activities. */
export default function activities(service: Service) {
  service.staticJson('/app/parent/july-course/data.json', summerCourses);
  service.staticJson('/app/parent/activity-course/data.json', artActivities);
}

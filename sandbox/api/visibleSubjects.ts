import type {Service} from '../service.ts';

/** The subjects that the child has ever taken up. */
export default function visibleSubjects(service: Service) {
  service.get('/s/my/products/app', {}, ({child}) => Object.keys(child.userApps).map(Number));
}

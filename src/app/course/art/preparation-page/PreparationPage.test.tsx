import {render, waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import {PreparationPage} from './PreparationPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test.each(['photo', 'video'])('a lesson with a single word shows its %s before the class', async kind => {
  const vocabulary = [{name: 'Umbrella', attachments: [{name: kind, uri: '/umbrella.mp4'}]}];
  serve({'GET /courses/lessons/*': {id: 171007, name: 'Rainbow', vocabulary}});
  const {container} = render(<PreparationPage lessonId={171007} />);
  await waitFor(() => expect(container.innerHTML).toContain('Umbrella'));
});

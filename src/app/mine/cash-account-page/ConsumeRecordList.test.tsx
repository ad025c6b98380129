import {render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {ConsumeRecordList} from './ConsumeRecordList';

/** What the service says that the wallet has paid for. */
const [CLASS, CARD] = [0, 1];

test('a parent reads which class and which card the wallet has paid for', async () => {
  serve({
    'GET /s/cashBilling/my/consumptions': {
      total: 2,
      result: [
        {id: 1, type: CLASS, lesson: {name: 'Tickets, please!'}, course: {name: 'General English'}},
        {id: 2, type: CARD, vipCard: {name: 'Gold'}},
      ],
    },
  });
  render(<ConsumeRecordList />);
  await screen.findByText('General English');
  screen.getByText(/Tickets, please!/);
  screen.getByText(/Gold/);
});

import {act, fireEvent, render, screen} from '@testing-library/react';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {chain} from '@/localization/catalogue';
import {AutoModal} from './AutoModal';
import {readAutoSettings} from './autoSettings';

test('each automatic step can be switched on and off again, and stays so for the next exercise', () => {
  const [setAutoRecordEvent, setAutoNextEvent] = [jest.fn(), jest.fn()];
  render(<OverlayHost />);
  act(() => AutoModal.show({setAutoRecordEvent, setAutoNextEvent}));
  const press = (name: string) => fireEvent.click(screen.getByRole('switch', {name}));
  const [record, next] = [chain.test.autoRecord, chain.test.autoNext];
  [record, next, record].forEach(press);
  expect([setAutoRecordEvent.mock.calls, setAutoNextEvent.mock.calls]).toEqual([[[true], [false]], [[false]]]);
  expect(readAutoSettings()).toEqual({autoRecord: false, autoNext: false});
});

import {act, fireEvent, render, screen} from '@testing-library/react';
import {COUNTRY_CN, setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {useReaderSettings, type ReaderSettings} from '../reader/readerSettings';
import {SettingButton} from './SettingButton';
import {TranslateButton} from './TranslateButton';

test('a family can change how its books are read, and finds its choice again', async () => {
  let settings!: ReaderSettings;
  function Reader() {
    const reader = useReaderSettings();
    settings = reader.settings;
    return <SettingButton isReadAloud settings={settings} onChange={reader.change} />;
  }
  render(<Reader />);
  await act(async () => fireEvent.click(screen.getByRole('button', {name: chain.iconLabels.settings})));
  fireEvent.click(screen.getByRole('radio', {name: '1.5x'}));
  screen.getAllByRole('switch').forEach(button => fireEvent.click(button));
  expect(settings).toEqual({rate: '1.5', turnsPages: true, records: false, isNarratorOff: true});
  expect(screen.getByRole('radio', {checked: true}).textContent).toBe('1.5x');
});

test('a child can switch a page to Chinese and back, and the next page is in English again', () => {
  setCountryByKey(COUNTRY_CN);
  const change = jest.fn();
  const button = (isOn: boolean, reset: number) => (
    <TranslateButton isOn={isOn} reset={reset} isHidden={false} onChange={change} />
  );
  const {rerender} = render(button(false, 1));
  const press = () => fireEvent.click(screen.getByRole('button', {name: chain.iconLabels.translation}));
  change.mockClear();
  press();
  rerender(button(true, 1));
  press();
  rerender(button(true, 2));
  expect(change.mock.calls).toEqual([[true], [false], [false]]);
});

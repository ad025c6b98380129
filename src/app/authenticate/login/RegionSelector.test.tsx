import {act, fireEvent, render, screen} from '@testing-library/react';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {getCountry, getCountryByKey} from '@/constants/countries';
import {t} from '@/localization/catalogue';
import {RegionSelector} from './RegionSelector';

test('a family that has taken the wrong region can choose again, or keep it', async () => {
  jest.useFakeTimers();
  const others = [getCountryByKey('KR'), getCountryByKey('JP')];
  const select = jest.fn();
  render(<RegionSelector regionList={[...others, getCountry()]} value="China" onSelect={select} />, {
    wrapper: OverlayHost,
  });
  const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));
  for (const {name} of others) {
    fireEvent.click(screen.getByRole('button', {name: 'China'}));
    await wait();
    expect(screen.getByRole('radio', {checked: true}).textContent).toBe(t(getCountry().name));
    fireEvent.click(screen.getByRole('radio', {name: t(name)}));
    await wait();
    expect(screen.queryAllByRole('radio')).toEqual([]);
  }
  fireEvent.click(screen.getByRole('button', {name: 'China'}));
  await wait();
  fireEvent.keyDown(window, {key: 'Escape'});
  await wait();
  expect(screen.queryAllByRole('radio')).toEqual([]);
  expect(select.mock.calls).toEqual(others.map(region => [region]));
});

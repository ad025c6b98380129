import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import * as navigation from '@/app/navigation/navigate';
import {myCoinModel} from '@/models/mall/myCoinModel';
import {ExchangeGiftSheet} from './ExchangeGiftSheet';

test('of a gift without variants, a child takes one or as many as its coins buy', async () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  serve({'GET /s/tcoins/conis': {totalGet: 200, totalLeft: 200}});
  await myCoinModel.getMyCoin();
  const gift = {id: 1, name: '水彩颜料盒', coin: 100, attributes: [], descriptions: [], skuList: [{id: 11, coin: 0}]};
  render(
    <>
      <OverlayHost />
      <ExchangeGiftSheet visible gift={gift as never} onCloseEvent={jest.fn()} />
    </>,
  );
  const amountAfter = (...presses: string[]) => {
    presses.forEach(name => fireEvent.click(screen.getByRole('button', {name})));
    fireEvent.click(screen.getByText('确定'));
    return navigate.mock.lastCall![1];
  };
  expect(amountAfter('减少')).toMatchObject({skuId: 11, amount: 1});
  expect(amountAfter('增加', '增加')).toMatchObject({amount: 2});
  expect(amountAfter('减少')).toMatchObject({amount: 1});
});

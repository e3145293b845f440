/*
 * Renders the drugstore's home page with one drug and checks the offer shown beside its name.
 */
import { setStage } from '@core/testing/stage';
import { DrugstoreHomePage } from './drugstore-home.page';

// A price of 0 has to read '¥ 0': a plain truth test on the price would take it for no offer.
it.each([
  ['that costs nothing', [{ sale_price: 0, store_num: 3 }], '¥ 0有货'],
  ['that is sold out', [{ sale_price: '9.9', store_num: '0' }], '¥ 9.9缺货'],
  ['without an offer', [], '暂无报价'],
])('says what a drug costs %s', (_title, consultPrice, offer) => {
  const drugInfoList = [{ showName: '缬沙坦胶囊', consultPrice }];
  const stage = setStage(DrugstoreHomePage, { params: { item: { drugInfoList } } });
  expect(stage.text).toContain(`缬沙坦胶囊 ${offer}`);
});

/*
 * Checks the price shown under each tab when two of them share a module, and that the third shows
 * the memberships.
 */
import { setStage } from '@core/testing/stage';
import { MallHomePage } from './mall-home.page';

it('shows the present prices under each tab, also of a module that two of them share', async () => {
  const tabs = ['精选', '营养', '会员'].map((name, index) => ({ id: [1, 2, 9][index], name }));
  // Each request for commodities takes the next entry. Module 71 is under both tabs, so rows kept
  // from the first would still show ¥25 under the second, where ¥30 is due.
  const prices = [{ price: 30, finalPrice: 25 }, { price: 30 }];
  const stage = setStage(MallHomePage, {
    replies: {
      'storeMenu/getMenu': () => ({ menu_1: tabs, menu_7: [{ id: 71, name: '新品' }] }),
      'storeMenu/getCommodityByMenu': () => ({ list: [{ id: 7, name: '口罩', ...prices.shift() }] }),
      'storeMenu/getMemberMenu': { commodityList: [{ id: 8, name: '黄金会员', price: 1680 }] },
    },
  });
  await stage.settle();
  expect(stage.text).toMatch(/口罩¥25原价¥30 首页/);
  await stage.tap('营养');
  expect(stage.text).toMatch(/口罩¥30原价¥30 首页/);
  await stage.tap('会员');
  expect(stage.text).toMatch(/黄金会员 ?¥1680\/年 首页/);
});

import { setStage } from '@core/testing/stage';
import { GoodsDetailPage } from './goods-detail.page';

describe('the page of a commodity', () => {
  const open = async (detail: object) => {
    const replies = { 'storeCommodityDetail/getCommodityDetail': { code: 0, detail: { name: '护膝', ...detail } } };
    const stage = setStage(GoodsDetailPage, { params: { commodityId: 7 }, replies });
    await stage.enter();
    return stage;
  };

  it.each<[string, object, string, number | string]>([
    ['only what it costs here', { price: 89, finalPrice: '69.50' }, '¥69.50', '69.50'],
    ['what it costs elsewhere where the mall has no price of its own', { price: 1089, finalPrice: 0 }, '¥1089', 1089],
  ])('shows %s, and hands the same to the checkout', async (_name, prices, shown, handedOn) => {
    const stage = await open(prices);
    expect(stage.text.match(/¥[\d.]+/g)).toEqual([shown]);
    await stage.tap('在线购买');
    const [[, params]] = stage.opened;
    expect(params).toEqual({
      commodityDetail: { id: 7, name: '护膝', finalPrice: handedOn, quantity: 1, thumbnail: undefined },
    });
  });

  it('shows whatever can be read of the pictures and the instructions', async () => {
    const { element } = await open({ pictures: '/a.png,/b.png,', description: '[{"title":"材质"' });
    const pictures = [...element.querySelectorAll('slides-component img')].map((img) => img.getAttribute('src'));
    expect([pictures, element.querySelector('table')]).toEqual([['/a.png', '/b.png'], null]);
    expect(element.textContent).toContain('护膝说明书');
  });
});

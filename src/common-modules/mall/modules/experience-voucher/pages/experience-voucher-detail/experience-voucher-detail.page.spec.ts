import { setStage } from '@core/testing/stage';
import { ExperienceVoucherDetailPage } from './experience-voucher-detail.page';

describe('the experience voucher', () => {
  const texts = '{"introduction":"到店体验","importantNote":"<b>一年内有效</b>"}';

  it.each<[string, object, RegExp]>([
    ['reduced', { finalPrice: 88, price: 100 }, /¥88 .*立即支付 88元 \(原价：100元\)$/],
    ['at its full price', { price: '100.00' }, /¥100.00 .*立即支付 100元$/],
    ['reduced by nothing', { finalPrice: '0', price: 100 }, /¥100 .*立即支付 100元$/],
    ['with its texts', { price: 100, description: texts }, /到店体验\s*一年内有效\s*立即支付/],
    ['with texts that cannot be read', { price: 100, description: '{"intro' }, /¥100 立即支付/],
    ['without a price', {}, /¥$/],
    ['no longer sold', { id: null }, /^体验券$/],
  ])('%s', async (_name, record, shown) => {
    const replies = { 'storeCommodityDetail/read/detail': { id: 20162, name: '体验券', ...record } };
    const stage = setStage(ExperienceVoucherDetailPage, { replies });
    await stage.enter();
    expect(stage.text).toMatch(shown);
  });
});

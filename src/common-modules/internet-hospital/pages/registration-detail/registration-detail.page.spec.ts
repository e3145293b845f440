/*
 * Opens the visit page with one canned visit at a time and checks which facts are set off as
 * badges. The date is held at 5 March 2024, as the same state code reads differently by day.
 */
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { RegistrationDetailPage } from './registration-detail.page';

describe('a visit', () => {
  beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 5, 12), toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  // Today's unpaid visit has two open matters, tomorrow's paid one has one, and past visits have
  // none, whether expired or attended. Numbers and strings are mixed among the codes.
  it.each([
    ['20240305', 0, '0', ['未付款', '未就诊'], '费用18元'],
    ['20240306', '0', 1, ['已预约'], '支付状态已付款(线上支付)'],
    ['20240304', 0, 1, [], '就诊状态已过期'],
    ['20240304', 3, 1, [], '就诊状态已就诊'],
  ])('of %s, state %j, payment %j, has only what is still open stand out: %j', async (jzrq, jzbz, jsbz, open, text) => {
    const visit = { ghxh: 5, yqdm: '01', jzrq, jzsjd: '上午1', ksmc: '肾内科', jzbz, jsbz, zje: '18' };
    const answer = strEncode(JSON.stringify({ success: true, mzjzjls: [visit] }), ...settings.signatureKeys);
    const stage = setStage(RegistrationDetailPage, {
      params: { patid: 'P1', hzxm: '周建国', ghxh: 5 },
      replies: { 'internetHospitalInterface/accessInterface': answer },
    });
    await stage.enter();
    // Badges are compared in page order, payment before visit state.
    expect([...stage.element.querySelectorAll('.badge')].map(({ textContent }) => textContent)).toEqual(open);
    expect(stage.text).toContain(text);
  });
});

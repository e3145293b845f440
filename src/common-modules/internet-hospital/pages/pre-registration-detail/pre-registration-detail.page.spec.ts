import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { PreRegistrationDetailPage } from './pre-registration-detail.page';

const appointment = { yyxh: 5, yqdm: '01', ghrq: '20990306', yysjd: '上午1', ksmc: '肾内科', yyzt: 0, zfzt: 0 };

it.each<[string, unknown, boolean]>([
  ['lists it no longer', { success: true, mzyyxxs: [] }, false],
  ['sends no list', { success: true }, false],
  ['says nothing', null, true],
  ['refuses to say', { success: false }, true],
])('an appointment that was shown stands where the hospital %s: %j', async (_case, answer, stands) => {
  const answers = [{ success: true, mzyyxxs: [appointment] }, answer];
  const stage = setStage(PreRegistrationDetailPage, {
    params: { patid: 'P1', hzxm: '周建国', yyxh: 5 },
    replies: {
      'internetHospitalInterface/accessInterface': () =>
        strEncode(JSON.stringify(answers.shift()), ...settings.signatureKeys),
    },
  });
  await stage.enter();
  expect(stage.text).toContain('取消预约');
  await stage.enter();
  expect(stage.text.includes('取消预约')).toBe(stands);
  expect(stage.text.includes('未查询到相关预约信息')).toBe(!stands);
});

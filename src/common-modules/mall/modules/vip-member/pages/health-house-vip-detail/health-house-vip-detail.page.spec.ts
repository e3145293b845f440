/*
 * Checks what buying asks a member, someone without a membership, and a user whose record has not
 * arrived. NEVER leaves that request pending, so the third case passes only if buying does not
 * wait for it.
 */
import { setStage } from '@core/testing/stage';
import { NEVER } from 'rxjs';
import { HealthHouseVipDetailPage } from './health-house-vip-detail.page';

const memberInfo = { memberName: '白银会员', expiration: '2028-01-01' };

it.each<[string, unknown, string]>([
  ['a member', { code: 0, userInfo: {}, memberInfo }, '您已购买白银会员服务, 继续购买可为您延续一年黄金会员权益'],
  ['whoever is none', { code: 0, userInfo: {}, memberInfo: {} }, '请输入邀请码'],
  ['whom nobody knows yet', NEVER, '请输入邀请码'],
])('Buying asks %s at once', async (_name, user, question) => {
  const stage = setStage(HealthHouseVipDetailPage, {
    params: { storeDetailId: 8001, vipRoot: 'health-house' },
    replies: {
      'memberBenefits/benefitsDetail': { code: 0, commodity: { commodityName: '黄金会员', commodityPrice: 1680 } },
      'vtqPhysicalExaminationUserInfo/getUserInfo': user,
    },
  });
  await stage.enter();
  await stage.tap('立即支付 1680元/年');
  expect(stage.told).toEqual([question]);
  // Entering the page makes the one request; the tap reads what it brought.
  expect(stage.sent('vtqPhysicalExaminationUserInfo/getUserInfo')).toHaveLength(1);
});

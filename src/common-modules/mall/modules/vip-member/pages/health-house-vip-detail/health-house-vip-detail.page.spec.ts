import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { Subject } from 'rxjs';
import { HealthHouseVipDetailPage } from './health-house-vip-detail.page';

it('A member is told what they have before they buy again, however late the server says so', async () => {
  const answers = [new Subject(), new Subject()];
  const asked = [...answers];
  const stage = setStage(HealthHouseVipDetailPage, {
    params: { storeDetailId: 8001, vipRoot: 'health-house' },
    replies: {
      'memberBenefits/benefitsDetail': { code: 0, commodity: { commodityName: '黄金会员', commodityPrice: 1680 } },
      'vtqPhysicalExaminationUserInfo/getUserInfo': () => asked.shift(),
    },
    providers: [{ provide: ModalUtils, useValue: {} }],
  });
  await stage.enter();
  await stage.tap('立即支付 1680元/年');
  expect(stage.told).toEqual([]);
  const memberInfo = { memberName: '白银会员', expiration: '2028-01-01' };
  answers[1].next({ code: 0, userInfo: { name: '吴秀兰' }, memberInfo });
  const question = '您已购买白银会员服务, 继续购买可为您延续一年黄金会员权益';
  await vi.waitFor(() => expect(stage.told).toEqual([question]));
});

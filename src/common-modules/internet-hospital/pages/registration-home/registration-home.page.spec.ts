import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { type Opened, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { UnsettledPayments } from '../../unsettled-payments';
import { RegistrationHomePage } from './registration-home.page';

const editor = 'internet-hospital/update-medical-card-holder';
const cardholders = strEncode(JSON.stringify([{ id: 7 }, { id: 8 }]), ...settings.signatureKeys);
const fails = () => throwError(() => new RequestFailure());

it.each<[string, unknown, Opened[], string[]]>([
  ['the first cardholder', cardholders, [[editor, { holderId: 7 }]], []],
  ['a new one where there is none', undefined, [[editor]], []],
  ['none where nobody answers: it would be a second one', fails, [], ['服务器出错啦~']],
])('opens %s', async (_case, reply, opened, told) => {
  const stage = setStage(RegistrationHomePage, { replies: { 'recMedicalCardholder/read/list': reply } });
  await stage.tap('就诊信息');
  expect([stage.opened, stage.told]).toEqual([opened, told]);
});

it('leads back to a payment that nobody has settled, and only the one who has paid', async () => {
  const stage = setStage(RegistrationHomePage);
  const payments = TestBed.inject(UnsettledPayments);
  const actAs = (userId: number) => TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId });
  const basicInfo = { time: '全天', type: '普通门诊', department: '肾内科' } as const;
  const place = { campus: 'C1', patid: 'P1', hzxm: '吴秀兰', pbmxxh: 'B1', basicInfo };
  actAs(1002);
  payments.begin(place, { ghxh: 'G1', sjh: 'S1', zje: 18, yfje: 18 });
  await stage.enter();
  stage.element.querySelector<HTMLElement>('ion-item')!.click();
  expect(stage.opened).toEqual([['internet-hospital/registration-payment', place]]);

  actAs(1001);
  await stage.enter();
  expect(stage.text).not.toContain('肾内科');
  actAs(1002);
  payments.forget(place);
  await stage.enter();
  expect(stage.text).not.toContain('肾内科');
  localStorage.clear();
});

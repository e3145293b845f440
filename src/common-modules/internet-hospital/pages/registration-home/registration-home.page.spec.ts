/*
 * Drives the first registration page on a test stage and checks which page it opens, what it tells
 * the user and which payment hints it shows. The hints come from `UnsettledPayments`, which the
 * tests fill through `begin` and `paid` before `stage.enter()`, because the page reads its places
 * anew each time it is entered. These records outlive a test in local storage, so the tests that
 * make them clear it at their end.
 */
import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { type Opened, readText, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { UnsettledPayments } from '../../unsettled-payments';
import { RegistrationHomePage } from './registration-home.page';

const editor = 'internet-hospital/update-medical-card-holder';
/**
 * Two cardholders, so that the expected `holderId: 7` shows that the first of the list is taken.
 */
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

it('keeps the hint about money that may be gone until the user takes it away, which nobody can while it can be settled', async () => {
  // The month counts from zero: it is 6 March 2024, 8:00. Hours from 9 to 10 have ended for 5
  // March and are still to come for 6 March. Faking nothing but `Date` lets real timers run on,
  // which the stage may wait for.
  vi.useFakeTimers({ now: new Date(2024, 2, 6, 8), toFake: ['Date'] });
  const stage = setStage(RegistrationHomePage);
  const payments = TestBed.inject(UnsettledPayments);
  const held = { ghxh: 'G1', sjh: 'S1', zje: 18, yfje: 18 };
  const paidOn = (day: string, pbmxxh: string) => {
    const basicInfo = { day, hours: '09:00-10:00', time: '09:00-10:00', type: '普通门诊' } as const;
    const place = { campus: 'C1', patid: 'P1', hzxm: '周建国', pbmxxh, basicInfo };
    payments.begin(place, held);
    return place;
  };
  // B1 has a trade number, so it can still be settled although its hours are over. B3 has the same
  // day but no number, and so becomes the one hint that can be deleted. The expected list runs B3,
  // B2, B1, the payment begun last coming first.
  payments.paid(paidOn('2024-03-05', 'B1'), held, 'T1');
  paidOn('2024-03-06', 'B2');
  paidOn('2024-03-05', 'B3');
  await stage.enter();
  const hints = () => [...stage.element.querySelectorAll('entry-row')].map((row) => readText(row));
  expect(hints()).toEqual([
    expect.stringMatching(/03-05.*支付结果未确认。若已扣款仍无挂号记录，请联系医院。\s*删除/),
    expect.stringMatching(/03-06.*支付待确认.*请联系医院。$/),
    expect.stringMatching(/03-05.*支付待确认.*请联系医院。$/),
  ]);
  stage.element.querySelector<HTMLElement>('ion-item-option')!.click();
  await stage.settle();
  expect(hints()).toHaveLength(2);
  localStorage.clear();
  vi.useRealTimers();
});

it('leads back to a payment that nobody has settled, and only the one who has paid', async () => {
  const stage = setStage(RegistrationHomePage);
  const payments = TestBed.inject(UnsettledPayments);
  // Payments belong to the user who began them, so a change of `userId` is enough to hide the hint
  // from 1001.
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
  // Back as 1002, who would see the hint again: now its absence can come from `forget` alone.
  payments.forget(place);
  await stage.enter();
  expect(stage.text).not.toContain('肾内科');
  localStorage.clear();
});

/*
 * Drives the register page against prepared server replies and checks what is sent, stored, told
 * and opened. Each test starts with one applicant in storage, so the form is filled in except for
 * the verification code. The cases cover the choice of the next step, a repeated press after a
 * failed request, a change of applicant, the id under which signed documents are recorded, and a
 * refusal by the server.
 */
import { TestBed } from '@angular/core/testing';
import { AppEvents } from '@core/events/app-events';
import { RequestFailure } from '@core/http/server-reply';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { OwnStorage } from '@core/state/own-storage';
import { setStage } from '@core/testing/stage';
import { firstValueFrom, throwError } from 'rxjs';
import { HealthCertificateUploadServer } from '../../health-certificate-upload.server';
import { HouseholdRegistration } from '../../registration';
import { RegisterPage } from './register.page';

const pages = 'common-questionnaire/household-management';
const registered = 'questionnaire/updateUserInfo';

describe('the registration of a domestic worker', () => {
  // The phone number is numeric here but text in the form: the page converts it on reading and
  // again on sending.
  const record = {
    name: '李芳',
    idCode: '330102198203040048',
    phoneNo: 13900002222,
    healthQualificationLevel: 3,
    mdHousekeepHospitalId: 303,
    hospitalName: '临川市中心医院',
    hmModuleType: 5,
  };
  // Looked up at each call, so that nothing is injected before the stage is set.
  const stored = () => TestBed.inject(OwnStorage).getItem('hmRegisterData');
  const user = { userId: 1 };

  beforeEach(() => {
    localStorage.clear();
    // Has to be written before the page is created, since the form takes its first values from
    // storage. The entry carries the prefix and the `value` wrapper under which `OwnStorage` looks
    // for it.
    localStorage.setItem('zelkorin_client-hmRegisterData', JSON.stringify({ value: record }));
  });

  // The page goes to the first document that is missing, in the order epidemic, notification,
  // declaration. The second row shows that order: the two later ones exist, yet the epidemic
  // history comes first. No statement at all counts as all three missing.
  it.each([
    [null, 'epidemic-history'],
    [{ epidemicExist: false, notificationExist: true, declarationExist: true }, 'epidemic-history'],
    [{ epidemicExist: true, notificationExist: false, declarationExist: false }, 'health-certificate-home'],
    [{ epidemicExist: true, notificationExist: true, declarationExist: false }, 'step-three-home'],
    [{ epidemicExist: true, notificationExist: true, declarationExist: true }, 'household-management-list'],
  ])('with %o on file leads to %s', async (statement, address) => {
    const stage = setStage(RegisterPage, {
      user,
      replies: {
        [registered]: { code: 0, authorInfoId: 7, healthQualificationLevel: 3 },
        'questionnaire/getHealthStatement': statement,
      },
    });
    // The stored record lacks nothing but the code, and that alone stops the first press before a
    // request is made.
    await stage.page.next();
    expect([stage.told, stage.opened]).toEqual([['请完整填写'], []]);

    // Without its blanks the number equals the stored 13900002222, which is what the request must
    // contain.
    stage.page.setPhone('139 0000 2222');
    stage.page.form.code = '246810';
    await stage.page.next();
    const list = { levelId: 3, levelName: '三级健康资质体检居家家政' };
    const isList = address === 'household-management-list';
    expect(stage.opened).toEqual([isList ? [`${pages}/${address}`, list] : [`${pages}/${address}`]]);
    // The hospital's name stays on the phone: the request carries the hospital's id, and the name
    // is expected in storage alone.
    const { hospitalName, ...sent } = record;
    expect(stage.sent(registered)).toEqual([{ ...sent, verificationCode: '246810' }]);
    expect(stored()).toEqual({ ...sent, hospitalName });
  });

  it('asks again only for the statement that has not come, unless the form has changed', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const statement = 'questionnaire/getHealthStatement';
    // The registration succeeds and the statement fails each time, which leaves the page
    // registered but without an answer about what is missing.
    const replies = { [registered]: { code: 0 }, [statement]: throwError(() => new RequestFailure()) };
    const stage = setStage(RegisterPage, { user, replies });
    stage.page.form.code = '246810';
    await stage.page.next();
    // Passes without a new code, although the first press has used up and cleared the old one.
    await stage.page.next();
    expect([stage.sent(registered).length, stage.sent(statement).length]).toEqual([1, 2]);
    // A changed level makes it a new registration, and that needs a code again.
    stage.page.form.level = 4;
    await stage.page.next();
    expect(stage.told.at(-1)).toBe('请完整填写');
  });

  it('registers nobody under the name of the one before', async () => {
    // The stubbed sheet answers that the form is about another person than the one registered
    // last.
    const stage = setStage(RegisterPage, {
      user,
      replies: { [registered]: { code: 0 } },
      providers: [{ provide: ActionSheetUtils, useValue: { choose: async () => 'next' } }],
    });
    // The idCode is new while the name is still that of the record: the case in which the old name
    // was simply left in the field.
    Object.assign(stage.page.form, { idCode: '330102199001010021', code: '246810' });
    await stage.page.next();
    expect([stage.told, stage.page.form.name, stage.sent(registered)]).toEqual([['请完整填写'], '', []]);
    // The record has been forgotten by now, so the same name, entered again, is accepted and sent
    // without a question.
    stage.page.form.name = record.name;
    await stage.page.next();
    expect(stage.sent(registered)).toMatchObject([{ name: record.name, idCode: '330102199001010021' }]);
  });

  it('has the documents stored for the applicant, also months later, when the phone has registered somebody else', async () => {
    const recorded = 'questionnaire/updateHealthStatementFileUrl';
    // Records a signed document through the real service, which shows the applicant id used at
    // that moment.
    const sign = () =>
      firstValueFrom(TestBed.inject(HealthCertificateUploadServer).updateHealthStatementFileUrl('consent.svg'));
    const stage = setStage(RegisterPage, {
      user,
      replies: { [registered]: { code: 0, authorInfoId: 7 }, [recorded]: { code: 0 } },
    });
    stage.page.form.code = '246810';
    await stage.page.next();
    const storage = TestBed.inject(OwnStorage);
    // Stands for a registration in another programme, which overwrites the shared id. The 7 kept
    // under `hmAuthorInfoId` has to win.
    storage.keepItem('authorInfoId', 8);
    // Moves the clock 90 days ahead for the tidying. Faking `Date` alone leaves timers working,
    // and real time returns before the next request.
    vi.useFakeTimers({ now: Date.now() + 90 * 24 * 60 * 60 * 1000, toFake: ['Date'] });
    storage.tidyUp();
    vi.useRealTimers();
    await sign();
    // Without an applicant, nothing is said of anybody.
    TestBed.inject(HouseholdRegistration).endRegistration();
    await sign();
    // The first call is recorded for 7 and not for 8; the second, after the end of the
    // registration, carries null.
    expect(stage.sent(recorded)).toEqual([7, null].map((authorInfoId) => ({ authorInfoId, fileUrl: 'consent.svg' })));
  });

  it('says why the server refuses, and is empty once the registration has ended', async () => {
    const stage = setStage(RegisterPage, { user, replies: { [registered]: { code: -1, msg: '验证码错误' } } });
    stage.page.form.code = '1';
    await stage.page.next();
    expect([stage.told, stage.opened]).toEqual([['验证码错误'], []]);

    // Empties the storage behind the page's back; the event then makes the page read its form
    // again.
    localStorage.clear();
    TestBed.inject(AppEvents).publish('hmRegisterData:update', 1);
    expect(stage.text).toContain('请选择医院');
    expect(stage.page.form).toMatchObject({ name: '', phone: '', hospitalId: null, level: 0 });
  });
});

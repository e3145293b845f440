/*
 * Submits the four form pages of the real-name verification and taps through the page that offers
 * the ways to it, on a test stage with prepared replies. `pages` gives each short name its page
 * class, request path and extra fields, and both form tests look their page up there. The first
 * test sends filled forms and compares the message, the closing and the enciphered request. The
 * second expects incomplete forms to send nothing. The last turns a record of states into the
 * words beside each way and the pages that open.
 */
import { HttpErrorResponse } from '@angular/common/http';
import type { Type } from '@angular/core';
import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { AuthenticationByBankcardPage } from './pages/authentication-by-bankcard/authentication-by-bankcard.page';
import { AuthenticationByIdcardImgPage } from './pages/authentication-by-idcard-img/authentication-by-idcard-img.page';
import { AuthenticationByIdcardPage } from './pages/authentication-by-idcard/authentication-by-idcard.page';
import { AuthenticationByPhonePage } from './pages/authentication-by-phone/authentication-by-phone.page';
import { IdentityAuthenticationModePage } from './pages/identity-authentication-mode/identity-authentication-mode.page';

/**
 * Goes through JSON first, so that a bare `false` can be a reply as well as an object can.
 */
const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
/**
 * Status 0 is how Angular's HttpClient reports a request that got no response, so this stands for
 * a lost connection and not for a refusal.
 */
const noAnswer = () => throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));

/**
 * The one field the tests set on a page, which lets a single table hold different page classes.
 */
interface FormPage {
  authenticationForm: object;
}

const pages: Record<string, [page: Type<FormPage>, path: string, filled: object]> = {
  phone: [AuthenticationByPhonePage, 'internetHospitalInterface/phoneVerify', { phone: '13800001001' }],
  idCard: [AuthenticationByIdcardPage, 'internetHospitalInterface/idCardVerify', {}],
  bankCard: [
    AuthenticationByBankcardPage,
    'internetHospitalInterface/bankCardVerify',
    { bankCard: '6222 0212 3456 7890 123' },
  ],
  photo: [AuthenticationByIdcardImgPage, 'realNameAuthentication', { img: ['a.jpg'] }],
};

/**
 * The phone, identity card and bank card cases pass with this boolean; the text 'true' ends in the
 * general failure. The photo case closes without the flag, and shows the standard text although a
 * message came along.
 */
const accepted = { realNameAuthentication: true };

// The same refusal, 信息不一致, leaves the identity card form open but closes the bank card form. A
// lost connection leaves the bank card form open all the same, so the two kinds of failure must
// stay distinct.
describe('forms of the real-name verification', () => {
  it.each<[page: string, reply: unknown, told: string, isClosed: boolean]>([
    ['phone', encipher({ ...accepted, message: '认证成功' }), '认证成功', true],
    ['phone', encipher(accepted), '已提交认证信息', true],
    ['phone', noAnswer, '服务器出错啦', false],
    ['idCard', encipher({ message: '信息不一致' }), '信息不一致', false],
    ['idCard', encipher({ realNameAuthentication: 'true' }), '服务器出错啦', false],
    ['bankCard', encipher(accepted), '已提交认证信息', true],
    ['bankCard', encipher({ message: '信息不一致' }), '信息不一致', true],
    ['bankCard', noAnswer, '服务器出错啦', false],
    ['photo', encipher({ message: '认证成功' }), '已提交认证信息', true],
    ['photo', encipher(false), '服务器出错啦', false],
  ])('%s, case %#: "%s"', async (name, reply, told, isClosed) => {
    const [page, path, filled] = pages[name];
    const stage = setStage(page, { replies: { [path]: reply } });
    // Copied into the form that the page has already made, so its other fields survive. `filled`
    // comes last and would win over the shared name and number.
    Object.assign(stage.page.authenticationForm, { realName: '周建国', idCard: '1', ...filled });
    await stage.tap('提交');
    // Both sides are compared whole: a second message or a second closing would fail the case,
    // too.
    expect([stage.told, stage.closedWith.length]).toEqual([[told], isClosed ? 1 : 0]);
    // The search text holds both fields side by side, so the name must come directly before the
    // number in the enciphered JSON.
    const { encodeString } = stage.sent(path)[0] as { encodeString: string };
    expect(strDecode(encodeString, ...settings.signatureKeys)).toContain('"realName":"周建国","idCard":"1"');
  });

  // One message is expected even where several fields are missing. The phone cases fix an order:
  // the number is asked for before the name. A bank card of '卡' counts as not filled in.
  it.each<[page: string, filled: object, told: string]>([
    ['phone', {}, '请填写您的手机号码'],
    ['phone', { phone: '1' }, '请填写您的真实姓名'],
    ['idCard', { realName: ' ' }, '请填写您的身份证号'],
    ['bankCard', { bankCard: '卡' }, '请填写您的银行卡号'],
    ['photo', {}, '请上传您的手持身份证照片'],
  ])('%s with %o is not sent', async (name, filled, told) => {
    const stage = setStage(pages[name][0]);
    Object.assign(stage.page.authenticationForm, filled);
    await stage.tap('提交');
    expect([stage.told, stage.requests]).toEqual([[told], []]);
  });
});

describe('ways of the real-name verification', () => {
  // In the order of the `states` lists below, which are matched to these rows by position.
  const rows = [
    ['手机号认证', 'phone'],
    ['身份证认证', 'idCard'],
    ['银行卡认证', 'bankCard'],
    ['手持身份证照片核验', 'idCard-img'],
  ];

  // The first three ways read -1 as not verified and 1 as verified, while 0 or a missing field has
  // failed. The photo's `state` has more steps: 1 is in progress, 2 verified, 3 failed, and the
  // unknown 7 shows no word but still opens. Numbers and texts count alike. Without a record
  // nothing is shown and nothing opens.
  it.each<[info: object | undefined, states: string[], open: string[]]>([
    [
      { phoneVerify: -1, idCardVerify: '-1', bankCardVerify: -1, state: -1 },
      ['未认证', '未认证', '未认证', '未认证'],
      ['phone', 'idCard', 'bankCard', 'idCard-img'],
    ],
    [
      { phoneVerify: '1', idCardVerify: 0, state: '1' },
      ['已认证', '认证失败', '认证失败', '认证中'],
      ['idCard', 'bankCard'],
    ],
    [{ phoneVerify: 1, idCardVerify: 1, bankCardVerify: 1, state: 2 }, ['已认证', '已认证', '已认证', '已认证'], []],
    [
      { phoneVerify: 1, idCardVerify: 1, bankCardVerify: 1, state: 3 },
      ['已认证', '已认证', '已认证', '认证失败'],
      ['idCard-img'],
    ],
    [
      { phoneVerify: 1, idCardVerify: 1, bankCardVerify: 1, state: 7 },
      ['已认证', '已认证', '已认证', ''],
      ['idCard-img'],
    ],
    [undefined, ['', '', '', ''], []],
  ])('%o', async (info, states, open) => {
    const stage = setStage(IdentityAuthenticationModePage, {
      replies: { 'realNameAuthentication/realNameInfo': info },
    });
    await stage.enter();
    // Taps the closed ways as well; they are proved closed by their absence from `opened`, which
    // is compared whole and in order.
    for (const [index, [name]] of rows.entries()) {
      expect(stage.text).toContain(name + states[index]);
      await stage.tap(name);
    }
    expect(stage.opened).toEqual(open.map((way) => [`internet-hospital/authentication-by-${way}`]));
  });
});

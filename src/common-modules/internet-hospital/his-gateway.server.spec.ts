/*
 * Checks the exact text that the server classes send and what they make of the replies, with only
 * the HTTP client replaced. A test sets `data`, the body of the next reply, makes a call, and then
 * reads `sent` or the returned answer. Both variables are shared by all tests in the block and are
 * not reset between them.
 */
import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { type RequestDescription, RequestFailure } from '@core/http/server-reply';
import { type Observable, map, of } from 'rxjs';
import { carriedOut } from './his-answers';
import { type HeldRegistration, HisGatewayServer } from './his-gateway.server';
import { InternetHospitalServer } from './internet-hospital.server';
import { MedicalCardholderServer } from './medical-cardholder.server';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);

describe('what goes to the hospital', () => {
  let data: unknown;
  let sent: string;
  // Records the request as plain JSON whether or not it was enciphered, so that both kinds compare
  // alike.
  const request = ({ params = {} }: RequestDescription) => {
    const { encodeString } = params as { encodeString?: string };
    sent = encodeString ? strDecode(encodeString, ...settings.signatureKeys) : JSON.stringify(params);
    return of({ httpCode: 200, data });
  };
  // Call it once per test and keep the instance, since TestBed refuses new configuration after it
  // has injected something.
  const server = <T>(type: new () => T) =>
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] }).inject(
      type,
    );
  // Works without waiting because `of` replies synchronously. An error is returned like a value,
  // so that one `expect` covers both outcomes.
  const answerOf = (call: Observable<unknown>) => {
    let answer: unknown;
    call.subscribe({ next: (value) => (answer = value), error: (error) => (answer = error) });
    return answer;
  };
  const patient = { hzxm: '周建国', patid: 1 };

  // The texts are compared whole, so the order of the keys counts as well.
  it.each<[string, (gateway: HisGatewayServer) => Observable<unknown>, string]>([
    ['without parameters', (gateway) => gateway.getCzdbksxx('M'), '{"action":"GETCZDBKSXX","yydm":"M"}'],
    [
      'without a campus that nobody has chosen',
      (gateway) => gateway.getDbys({ ksdm: '12' }),
      '{"action":"GETDBYS","params":{"ksdm":"12"}}',
    ],
    [
      'enciphered',
      (gateway) => gateway.getMzjlghxh({ ...patient, ghxh: 7 }, 'M'),
      '{"action":"GETMZJLGHXH","yydm":"M","params":{"hzxm":"周建国","patid":1,"ghxh":7}}',
    ],
    [
      'an order without a title',
      (gateway) => gateway.payInterface('S1', 50, ''),
      '{"orderNo":"S1","payMethod":"alipay","title":"支付信息","totalAmount":50}',
    ],
  ])('%s', (_case, call, text) => {
    call(server(HisGatewayServer)).subscribe();
    expect(sent).toBe(text);
  });

  // The number is beyond 2^53, where a JavaScript number loses digits, so the check is made on the
  // text and never parses it.
  it('keeps every digit of a bank card, as a number', () => {
    const form = { bankCard: '6222021234567890123', realName: '周建国', idCard: '1' };
    answerOf(server(InternetHospitalServer).bankCardVerify(form));
    expect(sent).toBe('{"bankCard":6222021234567890123,"realName":"周建国","idCard":"1"}');
  });

  it('keeps every digit of a receipt that the hospital writes as a number', () => {
    const gateway = server(HisGatewayServer);
    // Written by hand because `encipher` would start from a number literal, which already rounds
    // 20240615000000127 to 20240615000000128. Reading the reply has to turn the receipt into text,
    // while the short 7 stays a number.
    data = strEncode('{"success":true,"ghxh":7,"sjh":20240615000000127}', ...settings.signatureKeys);
    const held = answerOf(gateway.putGhys({ ...patient, pbmxxh: 1, isynzh: 0, iszfjs: 1 })) as HeldRegistration;
    answerOf(gateway.payInterface(held.sjh, 50));
    // Has to come before the next call, which overwrites `sent`.
    expect(sent).toContain('"orderNo":"20240615000000127"');
    const payment = { zje: 50, yfje: 50, zffs: 1, iszfjs: 1, zfje: 50, zflsh: 'T1' } as const;
    answerOf(gateway.putGhjs({ patid: 1, ghxh: held.ghxh, sjh: held.sjh, ...payment }));
    expect(sent).toContain('"ghxh":7,"sjh":"20240615000000127"');
  });

  it.each([
    ['readable', encipher([{ id: 7 }, { id: 8 }]), { id: 7 }],
    ['nobody', encipher([]), null],
    ['nothing', null, null],
    ['an empty text', '', null],
    ['what is no cipher text', 'FFFF', expect.any(RequestFailure)],
  ])('the first cardholder, answered with %s', (_case, reply, first) => {
    data = reply;
    expect(answerOf(server(MedicalCardholderServer).firstCardholder())).toEqual(first);
  });

  // This action goes through `ask`, so the replies are plain objects here, not cipher text. A
  // missing reply becomes null, which `carriedOut` turns into a refusal without a reason.
  it.each([
    ['carried out', { success: true, yyxh: 5 }, { success: true, yyxh: 5 }],
    ['refused', { success: false, message: '号源已满' }, expect.objectContaining({ reason: '号源已满' })],
    ['refused without a reason', { success: false, message: '' }, expect.objectContaining({ reason: undefined })],
    ['not answered', undefined, expect.objectContaining({ isRefused: true, reason: undefined })],
  ])('an action that is %s', (_case, reply, answer) => {
    data = reply;
    expect(answerOf(server(HisGatewayServer).getMzpdpat(patient).pipe(map(carriedOut)))).toEqual(answer);
  });
});

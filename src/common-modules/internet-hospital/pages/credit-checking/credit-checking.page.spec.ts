import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { CreditCheckingPage } from './credit-checking.page';

const path = 'internetHospitalInterface/creditRecords';

describe('credit checking', () => {
  it.each<[card: object, credential: object, reply: object | undefined, sent: object | undefined, told: string]>([
    [{ cardNo: '1' }, {}, {}, undefined, '请选择医保卡类型'],
    [{ cardType: 0 }, {}, {}, undefined, '请填写医保卡号'],
    [{ cardType: 0, cardNo: '1' }, { idType: 1 }, {}, undefined, '请输入证件号'],
    [{ cardType: 0, cardNo: '1' }, { idNo: '2' }, { code: 0, msg: '无此卡' }, { cardType: 0, cardNo: '1' }, '无此卡'],
    [{ cardType: 9, cardNo: '1' }, {}, undefined, { cardType: 9, cardNo: '1' }, '服务器出错啦'],
    [
      { cardType: 0, cardNo: '1' },
      { idType: 1, idNo: '2' },
      { code: '1' },
      { cardType: 0, cardNo: '1', idType: 1, idNo: '2' },
      '',
    ],
  ])('%o and %o', async (card, credential, reply, sent, told) => {
    const data = reply && strEncode(JSON.stringify(reply), ...settings.signatureKeys);
    const stage = setStage(CreditCheckingPage, { replies: { [path]: data } });
    Object.assign(stage.page.cardForm, card);
    Object.assign(stage.page.credentialForm, credential);
    await stage.tap('立即查询');
    const [body] = stage.sent(path) as { encodeString: string }[];
    expect(body && JSON.parse(strDecode(body.encodeString, ...settings.signatureKeys))).toEqual(sent);
    expect(stage.told).toEqual(told ? [told] : []);
    expect(stage.opened).toEqual(told ? [] : [['internet-hospital/credit-checking-result', { creditList: [] }]]);
  });
});

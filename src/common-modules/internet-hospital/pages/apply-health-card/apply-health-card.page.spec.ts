import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { ColumnPicker } from '@shared/forms/column-picker';
import { ApplyHealthCardPage } from './apply-health-card.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
const providers = [{ provide: ColumnPicker, useValue: {} }];
const path = 'internetHospitalInterface/applyHealthCard';

describe('application for a health card', () => {
  it('takes sex and birthday from a valid number, and opens the new card', async () => {
    const stage = setStage(ApplyHealthCardPage, {
      providers,
      replies: { [path]: encipher({ healthCard: { id: 8 } }) },
    });
    const { cardForm } = stage.page;
    Object.assign(cardForm, { name: '陈思远', phoneNo: '13800002002', idCard: '110105194912310021' });
    stage.page.checkIdCard();
    await stage.tap('立即申领');
    expect(stage.told).toEqual(['请输入正确的身份证号', '请选择您的出生日期']);

    // The cursor is still in the field.
    const number = stage.element.querySelector('ion-input[label=身份证号]')!;
    Object.assign(number, { value: '11010519491231002X' }).dispatchEvent(new CustomEvent('ionInput'));
    await stage.tap('立即申领');
    const sentForm = (position: number) => {
      const { encodeString } = stage.sent(path)[position] as { encodeString: string };
      return JSON.parse(strDecode(encodeString, ...settings.signatureKeys));
    };
    expect(sentForm(0)).toMatchObject({ gender: 2, birthdayStr: '1949-12-31' });
    expect(stage.opened).toEqual([['internet-hospital/health-card-detail', { cardId: 8 }]]);

    // What the user corrects by hand afterwards holds.
    cardForm.gender = 0;
    await stage.tap('立即申领');
    expect(sentForm(1)).toMatchObject({ gender: 0, birthdayStr: '1949-12-31' });
  });

  it.each([
    [{ message: '已申领' }, '已申领'],
    [{}, '申请失败'],
  ])('stays after the refusal %o', async (reply, told) => {
    const stage = setStage(ApplyHealthCardPage, { providers, replies: { [path]: encipher(reply) } });
    Object.assign(stage.page.cardForm, { name: '陈', birthdayStr: '1990-01-01', phoneNo: '1', idCard: '1' });
    await stage.tap('立即申领');
    expect([stage.told, stage.opened]).toEqual([[told], []]);
  });
});

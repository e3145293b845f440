/*
 * Checks the plain functions behind the basic information form: what is taken over from the
 * server, what goes back, and which message a wrong field gets. Forms are built by laying a few
 * fields over a fresh one, so the defaults of the class take part in the results.
 */
import { IdCardUtils } from '@core/person/id-card-utils';
import {
  BasicInformationForm,
  basicInformationChecks,
  fieldsToSend,
  storedInformation,
} from './basic-information-form';

const form = (fields: Partial<BasicInformationForm>) => Object.assign(new BasicInformationForm(), fields);

describe('the form of the basic information', () => {
  it('takes stored values in the kind that its choices have', () => {
    const stored = {
      name: '李芳',
      gendor: 2,
      marriageFlag: '1',
      bloodType: 3,
      pregnancyFlag: 0,
      height: 160,
      weight: null,
    };
    const fields = { gendor: '2', marriageFlag: 1, bloodType: '3', pregnancyFlag: 0, height: '160', weight: null };
    expect(storedInformation(stored as never)).toEqual({ name: '李芳', ...fields });
  });

  it('sends what the server has told of, and what the screen shows beside it', () => {
    const stored = storedInformation({ name: '李芳', height: null } as never);
    const filled = form({ name: '李芳', weight: '52' });
    // The default 2 of marriageFlag is not empty and goes out unasked; height goes as '' because
    // the reply named it, while gendor '0' counts as empty and stays behind.
    expect(fieldsToSend(filled, stored)).toEqual({ name: '李芳', marriageFlag: 2, height: '', weight: '52' });
    expect(fieldsToSend(filled, storedInformation(null))).toEqual(filled);
  });

  it.each([
    [{ name: '' }, '请输入姓名'],
    [{ passport: '' }, '请输入身份证号或其它证件号'],
    [{ idCode: '330102195803120179' }, '请输入正确的身份证号'],
    [{ passport: 'E1234' }, '护照不正确'],
    [{ pass: 'H1234' }, '通行证不正确'],
    [{ otherpass: '1' }, '证件不正确'],
    [{ height: '000' }, '身高必须为有效数字'],
    [{ weight: '很重' }, '体重必须为有效数字'],
    [{ height: '1.75', weight: '', idCode: '330102195803120178' }, undefined],
  ])('%o: %s', (changes, message) => {
    const checks = basicInformationChecks(form({ name: '李芳', passport: 'E12345', ...changes }), new IdCardUtils());
    // Checks run in order, and the first that fails gives the message; undefined means that all
    // passed.
    expect(checks.find(([test]) => !test)?.[1]).toBe(message);
  });
});

import type { IdCardUtils } from '@core/person/id-card-utils';
import { documentChecks } from '@shared/forms/document-checks';
import type { FormCheck } from '@shared/forms/form-checks';
import type { StoredFields } from '@shared/forms/stored-form';
import type { RecMainDetail } from '@shared/health-record/server/health-record.server';

/** The fields of `RecMainDetail`, each of the type that its control needs: a select only finds an equal value. */
export class BasicInformationForm {
  faceUrl = '';
  name = '';
  idCode = '';
  passport = '';
  pass = '';
  otherpass = '';
  socialInsurance = '';
  gendor = '0';
  marriageFlag = 2;
  birthday = '';
  bloodType?: string = undefined;
  pregnancyFlag?: number = undefined;
  pregnancyDate = '';
  height = '';
  weight = '';
}

export type DocumentType = 'idCode' | 'passport' | 'pass' | 'otherpass';

export const documentTypes: readonly { value: DocumentType; text: string; label: string; placeholder: string }[] = [
  { value: 'idCode', text: '身份证', label: '身份证号', placeholder: '请输入身份证号' },
  { value: 'passport', text: '护照', label: '护照', placeholder: '请输入护照' },
  { value: 'pass', text: '通行证', label: '通行证', placeholder: '请输入通行证' },
  { value: 'otherpass', text: '其它证件', label: '其他证件', placeholder: '请输入其他证件' },
];

export const genders = [
  { value: '0', text: '未选择' },
  { value: '1', text: '男' },
  { value: '2', text: '女' },
];

export const marriages = [
  { value: 1, text: '已婚' },
  { value: 2, text: '未婚' },
];

export const bloodTypes = [
  { value: '0', text: '未知' },
  { value: '1', text: 'A' },
  { value: '2', text: 'B' },
  { value: '3', text: 'AB' },
  { value: '4', text: 'O' },
];

export const pregnancies = [
  { value: 0, text: '未选择' },
  { value: 2, text: '否' },
  { value: 1, text: '是' },
];

/** What is on file, in the kind that the form's choices have. Who is not on file yet begins with the form as it is. */
export function storedInformation(stored: RecMainDetail | null): StoredFields<BasicInformationForm> {
  if (!stored) return new BasicInformationForm();
  const fields = Object.keys(new BasicInformationForm()) as (keyof BasicInformationForm)[];
  const known = fields.filter((field) => field in stored);
  return Object.fromEntries(
    known.map((field) => {
      const isNumber = field === 'marriageFlag' || field === 'pregnancyFlag';
      const value = stored[field] ?? '';
      return [field, value === '' ? null : isNumber ? Number(value) : String(value)];
    }),
  );
}

/** What is sent: all that the screen shows, without the fields that are empty since the reply had none: they may be on file. */
export function fieldsToSend(form: BasicInformationForm, stored: object): Partial<BasicInformationForm> {
  const isEmpty = (field: string, value: unknown) => (value ?? '') === '' || (field === 'gendor' && value === '0');
  return Object.fromEntries(Object.entries(form).filter(([field, value]) => field in stored || !isEmpty(field, value)));
}

export function basicInformationChecks(
  form: BasicInformationForm,
  idCardUtils: IdCardUtils,
): [name: FormCheck, ...others: FormCheck[]] {
  const { name, idCode, passport, pass, otherpass, height, weight } = form;
  const isMeasure = (text: string) => !text || /[1-9]/.test(text);
  return [
    [name, '请输入姓名'],
    [idCode || passport || pass || otherpass, '请输入身份证号或其它证件号'],
    [!idCode || idCardUtils.isIdCard(idCode), '请输入正确的身份证号'],
    ...documentChecks(form),
    [isMeasure(height), '身高必须为有效数字'],
    [isMeasure(weight), '体重必须为有效数字'],
  ];
}

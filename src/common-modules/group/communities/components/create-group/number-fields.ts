import { type ValidatorFn, Validators } from '@angular/forms';
import type { CreateGroupData } from '../../community';

/** Which settings a community has: those of an organisation's communities are fixed but for its name and texts. */
export type SettingsKind = 'community' | 'room' | 'organisation';

interface NumberField {
  name: keyof CreateGroupData;
  label: string;
  hint: string;
  /** Shown while the number is out of its range. */
  warning: string;
  isMoney?: boolean;
  rules: ValidatorFn[];
}

const upTo = (max: number) => [Validators.min(0), Validators.max(max)];
/** What a question may cost: more in a room, which may also leave it open. */
const questionFee = (isRoom: boolean) => {
  const range = `0 ~ ${isRoom ? 3000 : 500}`;
  const rules = isRoom ? upTo(3000) : [Validators.required, ...upTo(500)];
  return { hint: range, warning: `请输入${range}的金额`, isMoney: true, rules };
};
const whole: ValidatorFn = ({ value }) => (Number.isInteger(value) ? null : { whole: true });

/** Every community asks for them, an inquiry room under a name of its own. */
const commonFields = (isRoom: boolean): NumberField[] => [
  {
    name: 'extraFeePerQuestion',
    label: isRoom ? '每个问题收费' : '之后每个问题额外收费',
    ...questionFee(isRoom),
  },
  {
    name: 'askAgainNumber',
    label: '患者提问后可以免费追问个数',
    hint: '0 ~ 9',
    warning: '请输入0 ~ 9个',
    rules: [whole, ...upTo(9)],
  },
  {
    name: 'askAgainTime',
    label: '患者免费追问的有效时间(单位·小时)',
    hint: '0 ~ 1000',
    warning: '请输入0 ~ 1000 的单位',
    rules: [Validators.required, ...upTo(1000)],
  },
  {
    name: 'maxPatientNumber',
    label: isRoom ? '可接受同时提问的最多患者数' : '最大加入人数',
    hint: '请输入人数',
    warning: '请输入人数',
    rules: [Validators.required, ...upTo(9999)],
  },
];

/** In the order of the form, which shows the yearly fee by itself. */
export const numberFields: Record<SettingsKind, NumberField[]> = {
  community: [
    {
      name: 'freeQuestionNumber',
      label: '患者加入后可以免费提问个数',
      hint: '0 ~ 5',
      warning: '请输入0 ~ 5个',
      rules: [whole, ...upTo(5)],
    },
    ...commonFields(false),
  ],
  room: commonFields(true),
  organisation: [],
};

export const yearlyFeeRules = upTo(3000);

/** What a printed line says, and what the platform makes of it where that is something else. */
interface PrintedValue {
  /** The index by its code in the dictionary. */
  code: string;
  value: string;
  /** Where this hospital measures in another unit. */
  unit?: string;
  /** The index as this hospital calls it. */
  printedName?: string;
  read?: { code?: string; value?: string };
}

export interface SampleSheet {
  title: string;
  /** Missing where the top of the paper is torn off. */
  hospitalId?: number;
  /** How many days ago it was printed. */
  days: number;
  values: PrintedValue[];
  /** A blurred sheet cannot be read, and a receipt is read without a lab value on it. */
  fault?: 'blurred' | 'receipt';
}

/** Something to hold before the camera. */
interface SamplePicture {
  name: string;
  label: string;
  sheets: SampleSheet[];
  /** How long the platform reads it. */
  seconds?: number;
}

const kidney: SampleSheet = {
  title: '生化检验报告单',
  hospitalId: 301,
  days: 2,
  values: [
    { code: 'CREA', value: '128', printedName: '血肌酐' },
    { code: 'UREA', value: '8.9' },
    { code: 'UA', value: '386' },
    { code: 'EGFR', value: '52' },
  ],
};

const blurred: SampleSheet = {
  title: '免疫检验报告单',
  hospitalId: 301,
  days: 2,
  fault: 'blurred',
  values: [
    { code: 'TSH', value: '2.15' },
    { code: 'FT3', value: '4.62' },
    { code: 'FT4', value: '15.8' },
  ],
};

export const samplePictures: readonly SamplePicture[] = [
  { name: 'kidney', label: '肾功能化验单', sheets: [kidney] },
  {
    name: 'blood-count',
    label: '血常规化验单（有一项会读错，一项读不出）',
    sheets: [
      {
        title: '血常规检验报告单',
        hospitalId: 303,
        days: 1,
        values: [
          { code: 'WBC', value: '6.42' },
          { code: 'RBC', value: '4.31' },
          { code: 'HGB', value: '136', read: { value: '186' } },
          { code: 'PLT', value: '112', read: { code: 'PIT' } },
          { code: 'NEUT', value: '61.5' },
        ],
      },
    ],
  },
  {
    name: 'lipids-and-glucose',
    label: '血脂和血糖化验单',
    sheets: [
      {
        title: '生化检验报告单',
        hospitalId: 302,
        days: 5,
        values: [
          { code: 'TC', value: '5.86' },
          { code: 'TG', value: '1.42' },
          { code: 'HDL', value: '1.31' },
          { code: 'LDL', value: '3.72' },
          { code: 'GLU', value: '5.4' },
        ],
      },
    ],
  },
  {
    name: 'glucose-twice',
    label: '血糖化验单（空腹和餐后，单位为 mg/dL）',
    sheets: [
      {
        title: '血糖检验报告单',
        hospitalId: 302,
        days: 4,
        values: [
          { code: 'GLU', value: '100', unit: 'mg/dL', printedName: '空腹' },
          { code: 'GLU', value: '139', unit: 'mg/dL', printedName: '餐后2小时' },
        ],
      },
    ],
  },
  {
    name: 'urine',
    label: '尿常规化验单（缺医院名称，识别较慢）',
    seconds: 8,
    sheets: [
      {
        title: '尿液检验报告单',
        days: 3,
        values: [
          { code: 'PRO', value: '弱阳性' },
          { code: 'GLU-U', value: '阴性' },
          { code: 'BLD', value: '阴性' },
          { code: 'SG', value: '1.018' },
        ],
      },
    ],
  },
  {
    name: 'ultrasound',
    label: '腹部超声报告单',
    sheets: [
      {
        title: '腹部超声检查报告单',
        hospitalId: 301,
        days: 6,
        values: [
          { code: 'US-F', value: '双肾大小、形态正常，皮质回声稍增强。' },
          { code: 'US-C', value: '双肾皮质回声稍增强，请结合临床。' },
        ],
      },
    ],
  },
  { name: 'blurred', label: '拍糊了的化验单', sheets: [blurred] },
  { name: 'two-sheets', label: '两张化验单（其中一张拍糊了）', sheets: [kidney, blurred] },
  {
    name: 'receipt',
    label: '购药小票',
    sheets: [{ title: '购药小票', days: 1, fault: 'receipt', values: [] }],
  },
];

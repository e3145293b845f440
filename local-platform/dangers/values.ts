import { indexDefinition, inOwnUnit } from '../dictionary/examinations';
import { numbersIn, withPlainNumbers } from './numbers';

/** Below the first number, and from the second one on, nobody waits for an appointment. In the index's own unit. */
const limits: Record<string, [below: number, from: number]> = {
  WBC: [2, 20],
  HGB: [80, 200],
  PLT: [50, 1000],
  NEUT: [10, 95],
  ALT: [0, 300],
  AST: [0, 300],
  TBIL: [0, 85],
  ALB: [20, Infinity],
  CREA: [0, 300],
  UREA: [0, 25],
  potassium: [3, 6],
  UA: [0, 700],
  EGFR: [15, Infinity],
  TG: [0, 10],
  GLU: [3.9, 16.7],
  HBA1C: [0, 12],
  FK506: [5, 10.1],
  TSH: [0.01, 50],
  FT3: [0, 15],
  FT4: [4, 50],
  SBP: [90, 180],
  DBP: [60, 120],
  HR: [45, 130],
  UV: [400, Infinity],
  BMI: [16, 40],
  temperature: [35, 39.1],
  oxygen: [93, Infinity],
};

const isBeyond = (code: string, value: number) => {
  const [below, from] = limits[code] ?? [-Infinity, Infinity];
  return value < below || value >= from;
};

/** Whether a value of a sheet cannot wait. */
export function cannotWait({ indexId, indexValue, unit }: { indexId: number; indexValue: string; unit: string }) {
  const index = indexDefinition(indexId)!;
  return numbersIn(inOwnUnit(index, indexValue, unit)).some((value) => isBeyond(index.indexCode, value));
}

export interface Pressure {
  systolic: number;
  diastolic: number;
}

/** The two values of a blood pressure, and nothing else; nothing where they make no sense. */
export function pressureIn(text: string): Pressure | undefined {
  const [systolic, diastolic, ...more] = numbersIn(text);
  const isPressure = !more.length && systolic > diastolic && systolic >= 40 && systolic < 320 && diastolic >= 20;
  return isPressure ? { systolic, diastolic } : undefined;
}

export const isTooHigh = ({ systolic, diastolic }: Pressure) => systolic >= limits.SBP[1] || diastolic >= limits.DBP[1];
export const isTooLow = ({ systolic, diastolic }: Pressure) => systolic < limits.SBP[0] || diastolic < limits.DBP[0];

/** How people write what they have measured at home. */
const measured: [written: RegExp, ...codes: string[]][] = [
  [/血压[^\d压率搏]{0,8}(\d{2,3})\D{1,6}(\d{2,3})/g, 'SBP', 'DBP'],
  [/(?<![\d.])(\d{2,3})\s*\/\s*(\d{2,3})(?![\d.])/g, 'SBP', 'DBP'],
  [/(?:[高上]压|收缩压|血压)[^\d压率搏]{0,6}(\d{2,3})/g, 'SBP'],
  [/(?:[低下]压|舒张压)\D{0,6}(\d{2,3})/g, 'DBP'],
  [/(?:烧|热|体温)\D{0,6}([34]\d(?:\.\d+)?)(?!\d)/g, 'temperature'],
  [/(?<!\d|[室水气]温?.{0,3})([34]\d(?:\.\d+)?)\s*(?:度|°)/g, 'temperature'],
  [/血糖\D{0,8}(\d+(?:\.\d+)?)/g, 'GLU'],
  [/肌酐\D{0,6}(\d+)/g, 'CREA'],
  [/(?<!尿.*)白细胞\D{0,6}(\d+(?:\.\d+)?)(?![\d+])/g, 'WBC'],
  [/(?<!补|化)钾\D{0,6}(\d(?:\.\d+)?)(?!\d)/g, 'potassium'],
  [/血红蛋白\D{0,6}(\d+)/g, 'HGB'],
  [/血小板\D{0,6}(\d+)/g, 'PLT'],
  [/(?<!(?:动|跑|宝宝).*)(?:心率|心跳|脉搏)\D{0,8}(\d{2,3})/g, 'HR'],
  [/(?:血氧|氧饱和度)\D{0,8}(\d{2,3})/g, 'oxygen'],
];

/** Whether a text tells of a measured value that cannot wait. */
export function tellsOfAlarmingValue(text: string): boolean {
  // Ages, times and doses are no values: "高血压20年".
  const plain = withPlainNumbers(text).replace(/\d+\s*[多几来个]*(年|岁|天|月|周|分|小时|片|粒)/g, '');
  return measured.some(([written, ...codes]) =>
    [...plain.matchAll(written)].some(([, ...values]) =>
      codes.some((code, position) => isBeyond(code, Number(values[position]))),
    ),
  );
}

import type { Medication } from './medication';

/** How a drug is to be taken, and how much of it is prescribed. */
interface Dosage {
  /** Of one dose. */
  dosage: number | string;
  dosageUnit: string;
  freq: string;
  usage: string;
  usageDays: number | null;
  /** In boxes. */
  totalDosage: number;
  remark: string;
}

export type PrescribedDrug = Medication & Dosage;

export interface WrittenDiagnosis {
  /** Counted from 1. */
  index: number;
  value: string;
}

export interface PrescriptionPatient {
  name?: string;
  gender?: string;
  age?: number | string;
}

export const maxDrugsLength = 5;

/** "周建国 男 68岁" */
export function patientText(patient: PrescriptionPatient | null): string {
  if (!patient) return '未选择患者';
  const { name, gender, age } = patient;
  return [name, gender, age && `${age}岁`].filter(Boolean).join(' ');
}

/** What a doctor may have overlooked, and should look at once more before anybody takes the drug. */
export function doubtsAbout(drug: PrescribedDrug, drugs: readonly PrescribedDrug[]): string[] {
  const doubts: [isThere: boolean, text: string][] = [
    [!(Number(drug.dosage) > 0), '请核对单次药量'],
    [!(Number(drug.usageDays) > 0), '请核对用药天数'],
    [drugs.some((other) => other !== drug && other.id === drug.id), '重复开具'],
  ];
  return doubts.filter(([isThere]) => isThere).map(([, text]) => text);
}

/** "口服 2mg/次 每日两次 用药3天" */
export const usageText = ({ usage, dosage, dosageUnit, freq, usageDays }: Dosage, pieces = ''): string =>
  `${usage} ${dosage || 0}${dosageUnit}${pieces} ${freq} 用药${usageDays || 0}天`;

/** What a dose in milligrams means for who takes it: "（2片/次）"; nothing where the package does not tell. */
export function piecesText({ specification, dosage, dosageUnit }: PrescribedDrug): string {
  const [, strength, unit, piece] = /^([\d.]+)(m?g)\*\d+([片粒])$/.exec(specification) ?? [];
  const pieces = Number(dosage) / Number(strength);
  if (!pieces || dosageUnit !== `${unit}/次`) return '';
  return `（${Number(pieces.toFixed(2))}${piece}/次）`;
}

/*
 * Holds the choices of the operation form and the questions that follow from them. The detail page
 * turns stored codes into texts with these lists, and the form offers the same ones.
 */
import type { OperationRecord } from '@shared/health-record/server/medical-history.server';

interface Choice {
  code: number;
  text: string;
}

/** Numbered from 1, since 0 is no choice. */
const choices = (...texts: string[]): Choice[] => texts.map((text, index) => ({ code: index + 1, text }));

/**
 * A code is the place in the list, so '肾移植' is 1 and '骨科手术' is 3. Add new texts at the end, or
 * stored codes change their meaning.
 */
export const operationTypes = choices(
  '肾移植',
  '普通外科手术',
  '骨科手术',
  '泌尿系手术',
  '胸科手术',
  '心血管手术',
  '脑神经手术',
  '妇产科手术',
  '眼科手术',
  '耳鼻喉科手术',
  '整形外科手术',
);
export const yesNoTypes = choices('是', '否');
export const organSourcesType = choices('活体', '尸体', '脑死亡', '心脏死亡');
/** What has become of the graft. Here 0 is a choice. */
export const transplantType = [...choices('存活', '重返透析', '二次移植'), { code: 0, text: '无' }];

const relatedDonor = '亲属肾移植';
export const organSourceRelation = [relatedDonor, '公民器官捐献'];

/**
 * A code that isn't in the list gives an empty text: 0 does so for operationTypes, but gives '无'
 * for transplantType.
 */
export const textOf = (list: readonly Choice[], chosen?: number): string =>
  list.find(({ code }) => code === chosen)?.text ?? '';

export const isKidneyTransplant = ({ operationTypeId }: OperationRecord): boolean => operationTypeId === 1;

export const hasLivingDonor = ({ organSourcesId }: OperationRecord): boolean => organSourcesId === 1;

export const hasRelatedDonor = (operation: OperationRecord): boolean =>
  hasLivingDonor(operation) && operation.organSourcesRelationship === relatedDonor;

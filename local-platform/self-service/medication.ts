import type { SelfMedicationServer } from '../../src/common-modules/self-medication/self-medication.server';
import type { Id } from '../../src/core/http/server-reply';
import { answersFor, findOrRefuse, pageOf, required } from '../framework/operation';
import type { Condition } from '../people/people';
import { pricesOf } from '../pelkin/drug-prices';
import { type KnowledgeEntry, findEntry, knowledge } from '../pelkin/knowledge';
import { type Remedy, categories, remedies, symptoms, symptomsOf } from './remedies';

const answer = answersFor<SelfMedicationServer>();

const names = Object.keys(symptoms);
const withWeakKidneys: (Condition | undefined)[] = ['肾移植', '慢性肾炎'];

const diseaseNamed = (name: string) => knowledge.find((entry) => entry.type === 'disease' && entry.name === name)!;

const textUnder = (drug: KnowledgeEntry, heading: string) =>
  String(drug.sections.find(([name]) => name === heading)?.[1] ?? '')
    .replaceAll('</p><p>', '\n')
    .replace(/<\/?p>/g, '');

/** Severe symptoms count twice. */
const weightOf = ({ degree = 0 }: { degree?: number }) => degree + 1;

function match(
  { name, drugIds, ...remedy }: Remedy,
  chosen: { symptomId: Id; degree?: number }[],
  condition?: Condition,
) {
  const relieved = chosen.filter(({ symptomId }) => remedy.relieves.includes(names[Number(symptomId) - 1]));
  const sum = (list: typeof chosen) => list.reduce((total, symptom) => total + weightOf(symptom), 0);
  const drug = drugIds && findEntry('drug', drugIds[0]);
  const relief = relieved.map(({ symptomId }) => names[Number(symptomId) - 1]).join('、');
  const cautions = [
    relieved.some(({ degree }) => degree) ? '<p>有重度症状，请先就医，再决定是否用药。</p>' : '',
    condition === '肾移植' ? '<p>您做过肾移植，用药前请先咨询移植随访医生。</p>' : '',
  ];
  return {
    drugName: name,
    picUrl: remedy.picUrl,
    description: `<p>用于缓解<b>${relief}</b>。</p>${cautions.join('')}`,
    drugType: remedy.type,
    drugPrice: drug ? pricesOf(drug)[0].retailPrice : remedy.price,
    score: Number((sum(relieved) / sum(chosen)).toFixed(2)),
    drugIds,
  };
}

/** From a disease over its symptoms to the drugs that people take on their own. */
export const medicationOperations = [
  answer('findDiseaseTypeList', 'PUT', 'b', 'medicationCorrespondDrug/', () =>
    categories.map(([diseaseName, cnAbbreviation], index) => ({ id: index + 1, diseaseName, cnAbbreviation })),
  ),

  answer('findDiseaseList', 'PUT', 'b', 'medicationCorrespondDrug/', ({ medicationDiseaseId }) =>
    (categories[Number(medicationDiseaseId) - 1]?.[2] ?? []).map((name) => ({
      id: diseaseNamed(name).id,
      diseaseName: name,
    })),
  ),

  answer('findSymptomList', 'PUT', 'b', 'medicationCorrespondDrug/', ({ medicationDiseaseId }) => {
    const disease = findEntry('disease', medicationDiseaseId ?? '');
    return (symptomsOf[disease?.name ?? ''] ?? []).map((name) => ({
      id: names.indexOf(name) + 1,
      name,
      interpretation: symptoms[name],
    }));
  }),

  answer('findCorrespondDrugByMap', 'PUT', 'b', 'medicationCorrespondDrug/', (params, { account }) => {
    const chosen = params.symptomList ?? [];
    const suited = remedies.filter(
      ({ strainsKidneys }) => !strainsKidneys || !withWeakKidneys.includes(account.condition),
    );
    const matches = suited.map((remedy) => match(remedy, chosen, account.condition)).filter(({ score }) => score > 0);
    return pageOf(
      matches.sort((one, other) => other.score - one.score),
      params,
    );
  }),

  answer('findDrugListByIds', 'PUT', 'q', 'drug/', (params: { drugIds?: number[] }) =>
    required(params, 'drugIds').flatMap((id) => {
      const drug = findEntry('drug', id);
      if (!drug) return [];
      const isPrescribed = textUnder(drug, '用法用量').includes('处方药');
      const kind = remedies.some(({ type, drugIds }) => type === 0 && drugIds?.includes(id)) ? 'Z' : 'H';
      return {
        id,
        showName: drug.name,
        otc: isPrescribed ? '否' : '是',
        approveCode: `国药准字${kind}20100${id}`,
        companyName: drug.company,
      };
    }),
  ),

  answer('getDrugById', 'PUT', 'q', 'drug/', (params) => {
    const drug = findOrRefuse(knowledge, { type: 'drug', id: required(params, 'drugId') }, '该药品不存在');
    return {
      success: true,
      obj: {
        showName: drug.name,
        component: textUnder(drug, '主要成分'),
        dosage: textUnder(drug, '用法用量'),
        indication: textUnder(drug, '适应症'),
        precautions: textUnder(drug, '注意事项'),
        contraindications: textUnder(drug, '禁忌'),
        adversereactions: textUnder(drug, '不良反应'),
        companyName: drug.company,
      },
    };
  }),
];

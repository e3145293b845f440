/*
 * Leads from a category over its diseases and their symptoms to remedies, ranked by how much of
 * the chosen symptoms they relieve, and gives the details of single drugs. Categories and symptoms
 * are known to the app by their place in the lists, counted from 1, so the numbers sent out have
 * to be read back against the same order. Remedies are first narrowed by the user's health record
 * and only then scored, sorted and paged. The two drug lookups at the end don't consult that
 * record.
 */
import type { SelfMedicationServer } from '../../src/common-modules/self-medication/self-medication.server';
import type { Id } from '../../src/core/http/server-reply';
import { answersFor, findOrRefuse, pageOf, required } from '../framework/operation';
import { type CurrentHealth, currentHealth } from '../health-record/current-health';
import { ownRecordOf } from '../health-record/record';
import { pricesOf } from '../pelkin/drug-prices';
import { type KnowledgeEntry, clash, findKnowledge, knowledge } from '../pelkin/knowledge';
import { type Remedy, diseaseCategories, remedies, symptoms, symptomsOf } from './remedies';

const answer = answersFor<SelfMedicationServer>();

/**
 * The order of these keys defines the symptom ids: findSymptomList sends the place plus 1, and
 * match subtracts it again.
 */
const names = Object.keys(symptoms);

/**
 * Each name in diseaseCategories needs an entry in the knowledge base, or findDiseaseList fails
 * when it reads the id.
 */
const diseaseNamed = (name: string) => knowledge.find((entry) => entry.type === 'disease' && entry.name === name)!;

/**
 * Breaks between paragraphs become new lines before the other tags go; the other way round the
 * paragraphs would run together. A heading that the drug lacks gives an empty text.
 */
const textUnder = (drug: KnowledgeEntry, heading: string) =>
  String(drug.sections.find(([name]) => name === heading)?.[1] ?? '')
    .replaceAll('</p><p>', '\n')
    .replace(/<\/?p>/g, '');

/** Severe symptoms count twice. */
const weightOf = ({ degree = 0 }: { degree?: number }) => degree + 1;

/** What somebody has, and how drugs' inserts warn of it. */
const warnings: [condition: RegExp, inInsert: RegExp][] = [
  [/高血压/, /高血压/],
  [/肾/, /肾/],
  [/肝/, /肝/],
  [/糖尿病/, /糖尿病/],
  [/心脏|心衰|心力|冠心病|心肌|心律/, /心脏/],
  [/溃疡|胃出血/, /溃疡/],
  // Asks a doctor about every drug.
  [/怀孕/, /^/],
];

/** Whether the insert forbids the drug to somebody, or wants a doctor asked first. */
function isWarnedOf(drug: KnowledgeEntry, { conditions, drugs }: CurrentHealth): boolean {
  // A mere mention in any of the three sections is enough. With 慢性肾脏病 on record, a drug whose
  // insert has 肾 anywhere in them is left out.
  const insert = ['禁忌', '注意事项', '孕妇及哺乳期妇女用药'].map((heading) => textUnder(drug, heading)).join();
  return (
    drugs.some((taken) => clash(drug, taken)) ||
    conditions.some((name) => warnings.some(([condition, inInsert]) => condition.test(name) && inInsert.test(insert)))
  );
}

/** What somebody may take without asking a doctor first. After a transplant, and for a child, that is nothing. */
export const remediesFor = (health: CurrentHealth): Remedy[] =>
  health.hasTransplant || health.isChild
    ? []
    : remedies.filter(({ drugIds = [] }) => !drugIds.some((id) => isWarnedOf(findKnowledge('drug', id)!, health)));

function match({ name, drugIds, ...remedy }: Remedy, chosen: { symptomId: Id; degree?: number }[]) {
  // An id outside the list matches nothing but still counts in the sum of all chosen, and so
  // lowers the score.
  const relieved = chosen.filter(({ symptomId }) => remedy.relieves.includes(names[Number(symptomId) - 1]));
  // With one severe symptom of degree 1 and one without a degree the whole is 2 + 1 = 3. A remedy
  // that relieves only the severe one scores 2 / 3, rounded to 0.67.
  const sum = (list: typeof chosen) => list.reduce((total, symptom) => total + weightOf(symptom), 0);
  // The first drug of a remedy stands for its price; a remedy without drugs brings its own.
  const drug = drugIds && findKnowledge('drug', drugIds[0]);
  const relief = relieved.map(({ symptomId }) => names[Number(symptomId) - 1]).join('、');
  // Looks at everything chosen, so the advice to see a doctor appears even if this remedy doesn't
  // relieve the severe symptom.
  const isSevere = chosen.some(({ degree }) => degree);
  return {
    drugName: name,
    picUrl: remedy.picUrl,
    description: `<p>用于缓解<b>${relief}</b>。</p>${isSevere ? '<p>有重度症状，请先就医，再决定是否用药。</p>' : ''}`,
    drugType: remedy.type,
    drugPrice: drug ? pricesOf(drug)[0].retailPrice : remedy.price,
    score: Number((sum(relieved) / sum(chosen)).toFixed(2)),
    drugIds,
  };
}

/** From a disease over its symptoms to the drugs that people take on their own. */
export const medicationOperations = [
  answer('findDiseaseTypeList', 'PUT', 'b', 'medicationCorrespondDrug/', () =>
    diseaseCategories.map(([diseaseName, cnAbbreviation], index) => ({ id: index + 1, diseaseName, cnAbbreviation })),
  ),

  answer('findDiseaseList', 'PUT', 'b', 'medicationCorrespondDrug/', ({ medicationDiseaseId }) =>
    (diseaseCategories[Number(medicationDiseaseId) - 1]?.[2] ?? []).map((name) => ({
      id: diseaseNamed(name).id,
      diseaseName: name,
    })),
  ),

  answer('findSymptomList', 'PUT', 'b', 'medicationCorrespondDrug/', ({ medicationDiseaseId }) => {
    // Here medicationDiseaseId is the id of a disease in the knowledge base, while findDiseaseList
    // takes the place of a category under the same name. An unknown one gives an empty list.
    const disease = findKnowledge('disease', medicationDiseaseId ?? '');
    return (symptomsOf[disease?.name ?? ''] ?? []).map((name) => ({
      id: names.indexOf(name) + 1,
      name,
      interpretation: symptoms[name],
    }));
  }),

  answer('findCorrespondDrugByMap', 'PUT', 'b', 'medicationCorrespondDrug/', (params, call) => {
    // With nothing chosen each score is 0 / 0, and since NaN is not above 0, no remedy is left.
    const chosen = params.symptomList ?? [];
    // Remedies that name no drugs pass, as they have no insert to check; of the others, one drug
    // that is warned of drops the whole remedy.
    const suited = remediesFor(currentHealth(ownRecordOf(call)));
    const matches = suited.map((remedy) => match(remedy, chosen)).filter(({ score }) => score > 0);
    // Sorted before paging, so the best matches are on the first page. Equal scores keep the order
    // of the remedies.
    return pageOf(
      matches.sort((one, other) => other.score - one.score),
      params,
    );
  }),

  answer('findDrugListByIds', 'PUT', 'q', 'drug/', (params: { drugIds?: number[] }) =>
    required(params, 'drugIds').flatMap((id) => {
      // Unknown ids are skipped here, whereas getDrugById refuses them.
      const drug = findKnowledge('drug', id);
      if (!drug) return [];
      const isPrescribed = textUnder(drug, '用法用量').includes('处方药');
      // The approval code is put together, not looked up: id 12 gives 国药准字H2010012, or the same
      // with Z if a remedy of type 0 contains the drug.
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
    // The type is part of the search, so the id of a disease isn't taken for a drug.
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

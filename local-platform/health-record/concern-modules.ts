/*
 * Builds the summary in front of a health record, which follows one concern such as diabetes or a
 * transplant. A request names a module or leaves the choice to usualModule. The page is then put
 * together from the record's operations, current treatments and latest index values, as one flat
 * list whose entries carry a type. Nothing here changes the record.
 */
import type { Id } from '../../src/core/http/server-reply';
import type {
  ConcernModule,
  ConcernModuleApis,
  ConcernModuleElement,
} from '../../src/shared/health-record/server/concern-module.server';
import { doseText } from '../../src/shared/health-record/dosing';
import { today } from '../framework/days';
import { Refusal, answersFor, operation } from '../framework/operation';
import { reportDefinitions } from '../dictionary/examinations';
import { type HealthRecord, recordOf } from './record';
import { takenOn } from './treatment-days';
import { latestValues } from './values';

const answer = answersFor<ConcernModuleApis>();

/** What a record can put in front, with the index codes that each of them follows. */
const modules = [
  { id: 1, name: '肾移植', indexes: ['CREA', 'FK506', 'PRO'] },
  { id: 2, name: '糖尿病', indexes: ['GLU', 'HBA1C'] },
  { id: 3, name: '高血压', indexes: ['SBP', 'DBP', 'LDL'] },
  { id: 4, name: '甲状腺疾病', indexes: ['TSH', 'FT4'] },
];

export const concernModuleOperations = [
  answer('getModuleList', 'PUT', 'k', 'concernTypeModule/read/list', ({ healthRecordUserId }, call) => {
    recordOf(call, healthRecordUserId);
    return modules.map(({ id, name }) => ({ id, name }));
  }),

  operation<{ healthRecordUserId?: Id; concernTypeModuleId?: Id }, { concernTypeModule: ConcernModule }>(
    'POST',
    'k',
    'concernTypeModuleElement/concernTypeModuleElementPage',
    ({ healthRecordUserId, concernTypeModuleId }, call) => {
      const record = recordOf(call, healthRecordUserId);
      // The request's choice wins; the diseases decide only when it is null or missing.
      const asked = concernTypeModuleId ?? usualModule(record);
      // Compared as text, because the id may arrive as '2' while the table holds 2.
      const module = modules.find(({ id }) => String(id) === String(asked));
      if (!module) throw new Refusal('该关注类型不存在');
      const { id, name, indexes } = module;
      const day = today(call.world);
      // An empty string when no programme is being taken on that day. The condition below relies
      // on this to leave the element out, except in module 1, which then shows 暂无.
      const programs = currentTreatments(record, true, day);
      const elements = [
        ...(id === 1 ? transplantElements(record) : []),
        // Not only a transplant calls for immunosuppressants.
        ...(id === 1 || programs ? [treatmentElement('1', '免疫方案', programs)] : []),
        ...indexElements(record, indexes),
        treatmentElement('5', '当前治疗', currentTreatments(record, false, day)),
      ];
      return { concernTypeModule: { id, name, concernTypeModuleElementList: elements } };
    },
  ),
];

/**
 * Type 1 marks a transplant. With several in the record, the first one listed counts.
 */
const transplantOf = ({ operations }: HealthRecord) => operations.find(({ operationTypeId }) => operationTypeId === 1);

/** Without a choice: the one that fits the person's diseases. */
function usualModule(record: HealthRecord): number {
  // A transplant outweighs whatever diseases are written down.
  if (transplantOf(record)) return 1;
  const names = record.diseases.map(({ diseaseName }) => diseaseName).join();
  // Looks for the module's name inside the disease names, so 2型糖尿病 finds 糖尿病. If several fit, the
  // earlier module wins: with 高血压病2级 and 2型糖尿病 the answer is 2. If none fits, or no disease is
  // recorded, it is 3.
  return modules.find(({ name }) => names.includes(name))?.id ?? 3;
}

/** Type "4" names the operation. */
function transplantElements(record: HealthRecord): ConcernModuleElement[] {
  const transplant = transplantOf(record);
  // Module 1 can be asked for, or follow from a disease named 肾移植状态, without any such operation in
  // the record.
  if (!transplant) return [];
  return [
    { type: '4', elementName: '手术', elementValue: String(transplant.id) },
    { type: '2', elementName: '移植时间', elementValue: transplant.operationDateStr! },
  ];
}

/** Type "3" shows an index and leads to its course. */
function indexElements(record: HealthRecord, codes: string[]): ConcernModuleElement[] {
  // Goes through the report templates, so the elements stand in the order of the templates and not
  // of the codes. A code found in two templates would give two elements.
  const indexes = reportDefinitions.flatMap((template) => {
    const values = latestValues(record, template);
    return template.indexes
      .filter(({ indexCode }) => codes.includes(indexCode))
      .map((index) => ({ index, value: values.find(({ indexId }) => indexId === index.indexId) }));
  });
  // An index that was never measured still appears, with 暂无. The trim removes the space left
  // behind by an empty unit.
  return indexes.map(({ index, value }) => ({
    type: '3',
    elementName: index.indexName,
    elementValue: value ? `${value.indexValue} ${value.unit}`.trim() : '暂无',
    indexId: index.indexId,
  }));
}

/** Type "1" leads to the immunization programmes, type "5" to the other treatments. */
function treatmentElement(type: '1' | '5', elementName: string, current: string): ConcernModuleElement {
  return { type, elementName, elementValue: current || '暂无' };
}

/** What the person takes and does on a day, each medicine with its dose. */
function currentTreatments({ treatments }: HealthRecord, isProgram: boolean, day: string): string {
  // The double negation makes a missing flag false, so such a plan counts among the other
  // treatments and is not lost from both lists.
  const current = treatments
    .filter(({ immunizationProgram }) => !!immunizationProgram === isProgram)
    .flatMap(({ recTreatmentList }) => takenOn(day, recTreatmentList));
  // Items without a drug name, such as advice, show their content. An empty list joins to an empty
  // string, which treatmentElement turns into 暂无.
  return current.map((item) => (item.drugName ? `${item.drugName} ${doseText(item)}` : item.content)).join('、');
}

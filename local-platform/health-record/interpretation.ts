/*
 * Turns the values of lab sheets into findings, advice and overviews. The operation narrows the
 * caller's record to the chosen reports and hands that copy to `interpret`, which takes the latest
 * values of each lab template and sorts out the marked ones. Reports have to stand newest first,
 * since the first one is taken as the latest.
 */
import { daysAgo } from '../framework/days';
import { operation } from '../framework/operation';
import { isLabReport, reportDefinitions } from '../dictionary/examinations';
import { type HealthRecord, type Report, ownRecordOf } from './record';
import { type ShownValue, latestValues, templatesOf, valuesOf } from './values';

/** The interpretation of the caller's own lab sheets: the latest (type 1), or those of the last year (type 2). */
export const interpretationOperations = [
  operation<{ type: number }>('POST', 'b', 'ocrAPPReport/appOCRRecentBatch', ({ type }, call) => {
    const record = ownRecordOf(call);
    // The type may arrive as text, so '1' counts as 1.
    const isLatest = Number(type) === 1;
    const sheets = record.reports.filter((report) => templatesOf(report).some(isLabReport));
    // The year takes reports of other kinds too, from which `dicomArray` can be filled. A sheet
    // dated exactly 365 days ago is left out.
    const recent = isLatest ? sheets.slice(0, 1) : record.reports.filter(({ checkTime }) => checkTime > daysAgo(365));
    // `interpret` reads the id of the first report, so an empty choice must not reach it. The
    // spread leaves the stored record as it was.
    const interpretation = recent.length ? interpret({ ...record, reports: recent }) : {};
    return isLatest ? { once: interpretation } : { year: interpretation };
  }),
];

const promptStates: Record<string, { prompt: string; promptState: number }> = {
  high: { prompt: '偏高', promptState: 1 },
  low: { prompt: '偏低', promptState: 2 },
  abnormal: { prompt: '异常', promptState: 3 },
};

/** What the platform makes of the reports of a record. */
export function interpret(record: HealthRecord) {
  const templates = reportDefinitions
    .filter(isLabReport)
    .map((template) => ({ template, values: latestValues(record, template) }))
    .filter(({ values }) => values.length);
  // Templates left without a marked value drop out, which is why `values[0]` below is there.
  const noted = templates
    .map(({ template, values }) => ({ template, values: values.filter(({ indexAnomaly }) => indexAnomaly) }))
    .filter(({ values }) => values.length);
  // Advice and overview cover marked values only; `templateList` has the normal ones as well.
  return {
    adviseArray: noted.map(({ template, values }) => ({
      abnormalIndexTitle: `${template.reportName}异常`,
      abnormalIndexDetail: values.map((value) => ({ ...interpreted(value), name: value.indexName, keywords: [] })),
      diagnosisAdvise: [{ no: 1, advise: adviceFor(values), keywords: [] }],
    })),
    checkedOverview: noted.map(({ template, values }) => ({
      templateName: template.reportName,
      indexNames: values.map(({ indexName }) => ({ indexName })),
      indexId: values[0].indexId,
    })),
    templateList: templates.map(({ template, values }) => ({
      templateName: template.reportName,
      indexList: values.map(interpreted),
    })),
    dicomArray: record.reports.filter(isImaging).map((report) => ({
      reportName: templatesOf(report)[0].reportName,
      jcrq: report.checkTime,
      reportArray: valuesOf(report).map(({ indexName, indexValue }) => ({ name: indexName, value: indexValue })),
    })),
    mrMedicalReport: record.reports[0].id,
  };
}

/**
 * The first template decides for the whole sheet; one without templates is no imaging.
 */
const isImaging = (report: Report) => templatesOf(report)[0]?.kind === '3';

function interpreted({ unit, indexAnomaly, ...value }: ShownValue) {
  // A value without a known mark gets state 0 and an empty prompt, so its flag is false.
  const { prompt, promptState } = promptStates[indexAnomaly] ?? { prompt: '', promptState: 0 };
  return { ...value, indexUnit: unit, prompt, promptState, promptFlag: !!prompt };
}

function adviceFor(values: ShownValue[]): string {
  // Two values named A and B open the sentence as 'A、B'.
  const names = values.map(({ indexName }) => indexName).join('、');
  return `${names}超出参考范围，建议两周内复查；如有不适，请携带报告单咨询医生。`;
}

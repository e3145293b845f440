/*
 * Turns a person's reports into the interpretation that is shown to them. The reports are first
 * regrouped by laboratory template with the latest value of each index, and the advice, the
 * overview and the full list are all derived from those groups. Imaging reports bypass the
 * grouping and are listed one by one. Nothing here sorts, so callers have to pass the newest
 * report first. The small tests at the end tell home notes, laboratory sheets and images apart.
 */
import type { InterpretedIndex, ReportInterpretation } from '../../src/shared/health-record/report-interpretation';
import { type ReportDefinition, isLabReport, reportDefinitions } from '../dictionary/examinations';
import type { Report } from '../health-record/record';
import { type ShownValue, latestValues, templatesOf, valuesOf } from '../health-record/values';
import { adviceFor, keywordsIn } from './advice';

/** What is said of a value out of range: in red, in green, and as a yellow sign. */
const prompts: Record<string, { prompt: string; promptState: number }> = {
  high: { prompt: '偏高', promptState: 1 },
  low: { prompt: '偏低', promptState: 2 },
  abnormal: { prompt: '异常', promptState: 3 },
};

/**
 * A value within its range has an empty anomaly, finds no entry and gets state 0 with no words.
 */
export const promptOf = ({ indexAnomaly }: ShownValue) => prompts[indexAnomaly] ?? { prompt: '', promptState: 0 };

export interface Examined {
  template: ReportDefinition;
  /** The newest value of each index. */
  values: ShownValue[];
  /** Those out of range. */
  noted: ShownValue[];
}

/** What some sheets say, by their templates. */
export function examined(reports: Report[]): Examined[] {
  // Goes through the templates, not the reports: the result follows the dictionary's order, and
  // several sheets of one template become one entry. Templates without a value drop out, so an
  // empty result means that there is no laboratory value at all.
  return reportDefinitions
    .filter(isLabReport)
    .map((template) => ({ template, values: latestValues({ reports }, template) }))
    .filter(({ values }) => values.length)
    .map((item) => ({ ...item, noted: item.values.filter(({ indexAnomaly }) => indexAnomaly) }));
}

/** Reads sheets, the newest first, and says what to do about them. */
export function interpret(reports: Report[], mrMedicalReport: number): ReportInterpretation {
  const sheets = examined(reports);
  // Reading the first noted value for the overview below depends on this filter.
  const worthNoting = sheets.filter(({ noted }) => noted.length);
  return {
    adviseArray: worthNoting.map(({ template, noted }) => ({
      abnormalIndexTitle: `${template.reportName}异常`,
      abnormalIndexDetail: noted.map((value) => ({
        ...interpreted(value),
        name: value.indexName,
        keywords: keywordsIn(value.clinicalSignificance),
      })),
      diagnosisAdvise: adviceFor(noted).map((advise, position) => ({
        no: position + 1,
        advise,
        keywords: keywordsIn(advise),
      })),
    })),
    checkedOverview: worthNoting.map(({ template, noted }) => ({
      templateName: template.reportName,
      indexNames: noted.map(({ indexName }) => ({ indexName })),
      indexId: noted[0].indexId,
    })),
    templateList: sheets.map(({ template, values }) => ({
      templateName: template.reportName,
      indexList: values.map(interpreted),
    })),
    dicomArray: reports.filter(isImaging).map((report) => ({
      reportName: templatesOf(report)[0].reportName,
      jcrq: report.checkTime,
      reportArray: valuesOf(report).map(({ indexName, indexValue }) => ({ name: indexName, value: indexValue })),
    })),
    mrMedicalReport,
  };
}

/** Blood pressure, weight and symptoms, which people write down at home. */
export const isDailyNote = (report: Report) => templatesOf(report).every(({ kind }) => kind === '2');

/**
 * One laboratory template is enough here, while a daily note must consist of nothing else. A
 * report without templates therefore counts as a daily note and not as a laboratory sheet.
 */
export const isLabSheet = (report: Report) => templatesOf(report).some(isLabReport);

/**
 * Judged by the first template alone. A report without templates gives false, so code behind this
 * test may read the first template.
 */
export const isImaging = (report: Report) => templatesOf(report)[0]?.kind === '3';

function interpreted(shown: ShownValue): InterpretedIndex {
  // Both are taken out so that they do not reach the answer under these names. An anomaly of
  // "high" leaves as prompt 偏高, state 1 and a true flag, and the unit as indexUnit.
  const { unit, indexAnomaly, ...value } = shown;
  return { ...value, ...promptOf(shown), indexUnit: unit, promptFlag: !!indexAnomaly };
}

import type { SuppliedExam, SuppliedValues, SupplyIndex, SupplyReport } from './index-entry';

type FilledIndex = SupplyIndex & { indexValue: string };
type FilledReport = Omit<SupplyReport, 'indexList'> & { indexList: FilledIndex[] };

const isFilled = (index: SupplyIndex): index is FilledIndex => !!index.indexValue?.trim();

/** A value that stands for itself, such as "阴性", is shown without a unit. */
export const isFixedValue = ({ valueType, selectValue, indexValue }: SupplyIndex) =>
  valueType === 'select_type' && !!selectValue?.some(({ value }) => value === indexValue);

/** What the patient has entered, under the reports that it belongs to. */
export function filledIndexes(reports: SupplyReport[] | null | undefined): FilledReport[] {
  return (reports ?? [])
    .map((report) => ({ ...report, indexList: (report.indexList ?? []).filter(isFilled) }))
    .filter(({ indexList }) => indexList.length);
}

/** An examination of the patient's own. */
export function examOf(reports: FilledReport[], checkTime: string): SuppliedExam {
  const examDetails = reports.map(({ basReportId, indexList }) => {
    return { basReportId, dailyIndexInfoList: indexList.map(({ indexId, indexValue }) => ({ indexId, indexValue })) };
  });
  return { checkTime, examDetails };
}

/** What a smart diagnosis gets. */
export function suppliedValuesOf(reports: FilledReport[], examDate: string): SuppliedValues {
  const list = reports.flatMap(({ basReportId: reportId, basReportName: parentName, indexList }) =>
    indexList.map(({ indexCode, indexName, indexValue, indexUnit }) => {
      return { indexCode, parentName, reportId, indexValue, indexUnit, indexName };
    }),
  );
  return { examDate, supplement: true, list };
}

import type { OcrIndex } from '@shared/health-record/ocr-records';
import type { SheetRow, SheetTemplates } from './lab-sheet';

/** One of the many spellings of a unit: of the micro sign, of "times ten to the ninth", and of the international unit. */
const plainUnit = (unit: string) =>
  unit
    .normalize('NFKC')
    .toLowerCase()
    .replace(/μ/g, 'u')
    .replace(/iu/, 'u')
    .replace(/[\s×x*^]/g, '');

/**
 * What a line of a photographed sheet says, in the index that it belongs to. The number keeps its own unit where the index
 * comes in it: 100 mg/dL of glucose are no 100 mmol/L. Any other unit, like a doubtful reading, is for the user to check.
 */
export function readRow(line: OcrIndex, { templates }: SheetTemplates): SheetRow | undefined {
  const { basReportId, index_id, value, unit: printed, indexAnomaly, error_tip, sequence, originName } = line;
  const template = templates.find(({ reportId }) => String(reportId) === String(basReportId));
  const index = template?.indexArray.find(({ indexCode }) => String(indexCode) === String(index_id));
  if (!index) return undefined;

  const units = [index.indexUnit, ...(index.unitList ?? [])];
  const known = printed ? units.find((unit) => unit && plainUnit(unit) === plainUnit(printed)) : undefined;
  const foreignUnit = printed && index.indexUnit && !known ? printed : undefined;
  return {
    ...index,
    indexValue: String(value ?? ''),
    indexAnomaly: indexAnomaly ?? '',
    indexUnit: known ?? index.indexUnit,
    unit: printed || index.unit,
    foreignUnit,
    error_tip: !!error_tip || !!foreignUnit,
    sequence,
    indexName: originName || index.indexName,
  };
}

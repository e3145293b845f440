import { LabSheet, type SheetRow, type SheetTemplates, unitOf } from '@shared/sheet-editor/lab-sheet';
import type { SavedIndex, SavedReport } from './index-report.server';

/** For a new report: all indexes of its templates, each template a group. */
export function emptySheet(templates: SheetTemplates): LabSheet {
  const sheet = new LabSheet(templates);
  for (const { reportId, reportName: name } of templates.templates) sheet.groups.push({ name, reportId, rows: [] });
  sheet.add(sheet.missing());
  return sheet;
}

/** A saved report with its own values, in the order in which it was saved. */
export function savedSheet(report: SavedReport, templates: SheetTemplates): LabSheet {
  const sheet = new LabSheet(templates, report);
  for (const { examTemplateId, indexList } of report.examList) {
    const template = templates.templates.find(({ reportId }) => String(reportId) === String(examTemplateId));
    // Without its indexes the report could only be saved in part.
    if (!template) throw new Error(`There is no template ${examTemplateId} any more.`);
    const rows = indexList.flatMap((saved): SheetRow[] => {
      const index = template.indexArray.find(({ indexId }) => String(indexId) === String(saved.indexId));
      if (!index) return [];
      const row = { ...index, ...present(saved) };
      // What is normal was saved in the unit of the value.
      return [saved.referenceValue ? { ...row, referenceUnit: unitOf(row) } : row];
    });
    sheet.groups.push({ name: template.reportName, reportId: template.reportId, rows });
  }
  return sheet;
}

/** What was saved without a unit, say, keeps the template's. */
function present(saved: SavedIndex): SavedIndex {
  const fields = Object.entries(saved).filter(([, value]) => value !== null && value !== undefined);
  return { ...(Object.fromEntries(fields) as unknown as SavedIndex), indexValue: String(saved.indexValue ?? '') };
}

import { dateText } from '@shared/dates/date-text';
import type { SavedIndex, SavedReport } from '../index-report.server';
import { type ExamHospital, type ExamTemplates, ReportForm, type ReportIndexRow } from './report-form';

interface ReportHead extends ExamHospital {
  checkTime?: unknown;
  reportImageUrl?: string | null;
}

/** For a new report: all indexes of its templates, each template a group. */
export function emptyForm(examTemplates: ExamTemplates): ReportForm {
  const form = new ReportForm(examTemplates);
  for (const [key, { examTemplateName, isAccessoryExam, indexList }] of Object.entries(examTemplates)) {
    const rows = indexList.map((index): ReportIndexRow => ({ ...index, examTemplateId: key }));
    form.addGroup({ groupName: examTemplateName, examTemplateId: Number(key), isAccessoryExam }, rows);
  }
  return form;
}

/** For a photographed sheet: one group with what was read from it. */
export function formOfSheet(sheet: ReportHead, examTemplates: ExamTemplates, rows: ReportIndexRow[]): ReportForm {
  const form = withHead(new ReportForm(examTemplates), sheet);
  const isAccessoryExam = !!Object.values(examTemplates)[0]?.isAccessoryExam;
  form.addGroup({ groupName: '扫描结果', isAccessoryExam }, rows);
  return form;
}

/** For a saved report: its values, in the order in which it was saved. */
export function formOfReport(report: SavedReport, examTemplates: ExamTemplates): ReportForm {
  const form = withHead(new ReportForm(examTemplates), report);
  for (const { examTemplateId, indexList } of report.examList) {
    const template = examTemplates[examTemplateId];
    // Without its indexes the report could only be saved in part.
    if (!template?.indexList.length) throw new Error(`There is no template ${examTemplateId} any more.`);
    const { examTemplateName, isAccessoryExam } = template;
    const rows = indexList.flatMap((saved) => {
      const index = template.indexList.find(({ indexId }) => String(indexId) === String(saved.indexId));
      return index ? [{ ...index, examTemplateId, ...present(saved) }] : [];
    });
    form.addGroup({ groupName: examTemplateName, examTemplateId: Number(examTemplateId), isAccessoryExam }, rows);
  }
  return form;
}

/** A day that cannot be read is none: the user would see one and save another. */
function withHead(form: ReportForm, { hospitalName, hospitalId, checkTime, reportImageUrl }: ReportHead): ReportForm {
  form.hospital = { hospitalName, hospitalId };
  form.checkTime = dateText(checkTime);
  form.reportImageUrl = reportImageUrl ?? '';
  return form;
}

/** What was saved without a unit, say, keeps the template's. */
function present(saved: SavedIndex): SavedIndex {
  const fields = Object.entries(saved).filter(([, value]) => value !== null && value !== undefined);
  return { ...(Object.fromEntries(fields) as unknown as SavedIndex), indexValue: String(saved.indexValue ?? '') };
}

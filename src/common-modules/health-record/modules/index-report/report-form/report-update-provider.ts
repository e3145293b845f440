import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import { type OcrIndex, isDoubtful } from '@shared/health-record/ocr-records';
import type { ReportSubmitData } from '../index-report.server';
import type { ExamHospital, ExamTemplates, ExamValues, ReportIndexRow } from './report-form';

/** A form that may be saved. */
export interface ReportSubmitForm {
  /** The saved report that it replaces. */
  reportId?: Id;
  healthRecordUserId: OwnerId;
  /** "yyyy-MM-dd" */
  checkTime: string;
  reportImageUrl: string;
  hospitalName: ExamHospital['hospitalName'];
  hospitalId: ExamHospital['hospitalId'];
  examList: ExamValues[];
}

/** Between what was read from a photographed sheet, the report form, and what the server gets. */
@Injectable({ providedIn: 'root' })
export class ReportUpdateProvider {
  /** The templates that a sheet's lines belong to, in ascending order. */
  getExamTemplateIdListFromOCRList(ocrList: OcrIndex[]): number[] {
    const ids = new Set(ocrList.map(({ basReportId }) => Number(basReportId)));
    return [...ids].sort((one, other) => one - other);
  }

  /** One row a line, in the order of the sheet. Lines whose index no template has are left out. */
  createReportIndexListWithOCRList(ocrList: OcrIndex[], examTemplates: ExamTemplates): ReportIndexRow[] {
    const byCode = new Map<string, ReportIndexRow>();
    for (const [examTemplateId, { indexList }] of Object.entries(examTemplates)) {
      for (const index of indexList) byCode.set(String(index.indexCode), { examTemplateId, ...index });
    }
    return ocrList.flatMap((line) => {
      const { index_id, value, unit, indexAnomaly, sequence, originName } = line;
      const index = byCode.get(String(index_id));
      if (!index) return [];
      const row: ReportIndexRow = {
        ...index,
        indexValue: String(value ?? ''),
        indexAnomaly: indexAnomaly ?? '',
        unit: unit || index.unit,
        errorTip: isDoubtful(line, index.indexUnit || unit),
        sequence,
        indexName: originName || index.indexName,
      };
      return [row];
    });
  }

  formatReportSubmitData(form: ReportSubmitForm): ReportSubmitData {
    const { reportId, healthRecordUserId, checkTime, reportImageUrl, hospitalName, hospitalId, examList } = form;
    return {
      newPatientUserId: healthRecordUserId,
      checkTime,
      reportImageUrl,
      hospitalName,
      hospitalId,
      examDetails: examList.map(({ examTemplateId, indexValueList }) => ({
        basReportId: examTemplateId,
        dailyIndexInfoList: indexValueList.map(({ sequence, ...value }) => ({
          ...value,
          ...(sequence && { sequence }),
        })),
      })),
      ...(reportId && { examId: reportId }),
    };
  }
}

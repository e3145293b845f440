import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { OcrResult } from '@shared/health-record/ocr-records';
import { ReportProvider } from '@shared/health-record/server/report.server';
import { type Observable, map } from 'rxjs';
import { LabSheet, type SheetRow, type SheetTemplates, unitOf } from './lab-sheet';
import { readRow } from './photographed-line';

/** What lab sheets are made of: the platform's report templates, and the values that belong in them. */
@Injectable({ providedIn: 'root' })
export class LabSheets {
  private readonly reportProvider = inject(ReportProvider);

  /** Which values are normal, and in which units they come, may depend on the hospital. */
  templates(reportIds: readonly Id[], hospitalId?: Id | null): Observable<SheetTemplates> {
    return this.reportProvider.getBasIndexListByReport(reportIds.join(), hospitalId ?? undefined).pipe(
      map(({ data }) => {
        const templates = (data?.reportArray ?? [])
          .filter(({ indexArray }) => indexArray?.length)
          .sort((one, other) => Number(one.reportId) - Number(other.reportId))
          .map(({ reportId, reportName, indexArray }) => ({
            reportId,
            reportName,
            indexArray: indexArray!.map((index): SheetRow => ({ ...index, reportId, referenceUnit: unitOf(index) })),
          }));
        // The sheet would be empty, whatever was read from it.
        if (!templates.length) throw new Error('The reply brought no template.');
        return { templates, isAccessoryExam: !!data?.fuZhuFlag };
      }),
    );
  }

  /** A photographed sheet, in its own order. A line that belongs to no index of its template is left out. */
  photographed({ ocrList, ...head }: OcrResult = {}): Observable<LabSheet> {
    const lines = ocrList?.indexDetailArray ?? [];
    const reportIds = [...new Set(lines.flatMap(({ basReportId }) => (basReportId ? String(basReportId) : [])))];
    reportIds.sort((one, other) => Number(one) - Number(other));
    return this.templates(reportIds, head.hospitalId).pipe(
      map((templates) => {
        const sheet = new LabSheet(templates, { ...head, checkTime: ocrList?.checkTime });
        sheet.groups.push({ name: '扫描结果', rows: lines.flatMap((line) => readRow(line, templates) ?? []) });
        return sheet;
      }),
    );
  }
}

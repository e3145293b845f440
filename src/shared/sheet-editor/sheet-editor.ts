import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Hospital } from '@core/doctor/hospital';
import { type Id, type ServerReply, required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { closePage } from '@core/navigation/close-page';
import { ModalUtils } from '@core/overlays/modal-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type AddedIndexes, IndexReportAddIndexPage } from '@shared/components/add-index/index-report-add-index.page';
import { RowMover } from '@shared/components/mutable-list-row/row-mover';
import { dateText, readDate } from '@shared/dates/date-text';
import type { OcrResult } from '@shared/health-record/ocr-records';
import { type IndexJudgements, ReportProvider } from '@shared/health-record/server/report.server';
import { type Observable, map, tap } from 'rxjs';
import { EditedSheet, type EditorInputRow, type SheetIndex, hasValue } from './edited-sheet';

export interface SheetEditorOptions {
  /** Has values judged for the person whose sheet it is. */
  judge(checkDate: string | number, indexes: SheetIndex[], hospitalId?: Id): Observable<ServerReply<IndexJudgements>>;
  /** Says who asks for the list of hospitals, where that is not the person who is logged in. */
  accessType?: string;
}

/**
 * Lets a user correct what was read from a photographed lab sheet. `<sheet-form [editor]="editor" />` shows it:
 *
 *     readonly editor = sheetEditor({ judge: (...sheet) => this.reports.checkIndexAnomaly(this.userId, ...sheet) });
 *
 *     ngOnInit() {
 *       void this.editor.load(this.ocrResult);
 *     }
 *
 * Make it where fields are set up. A sheet that cannot be loaded closes the page.
 */
export const sheetEditor = (options: SheetEditorOptions) => new SheetEditor(options);

export class SheetEditor {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);
  private readonly reportProvider = inject(ReportProvider);
  private readonly destroyRef = inject(DestroyRef);
  private readonly underLoading = underLoading();
  private readonly closePage = closePage();
  private readonly mover = new RowMover<EditorInputRow>();
  /** The last request for a judgement of each index, with the values it has judged. Whatever else comes is out of date. */
  private readonly latestChecks = new WeakMap<SheetIndex, Map<SheetIndex, string | undefined>>();

  /** Missing until the templates are there. */
  sheet?: EditedSheet;
  /** The sheet holds findings in words. */
  isAccessoryExam = false;
  checkTime = '';
  hospitalId?: Id | null;
  hospitalName?: string | null;

  private reportTypeList: number[] = [];

  constructor(private readonly options: SheetEditorOptions) {}

  async load(ocr: OcrResult | undefined, message?: string): Promise<void> {
    const lines = ocr?.ocrList?.indexDetailArray ?? [];
    this.reportTypeList = [...new Set(lines.map(({ basReportId }) => Number(basReportId)))].sort((a, b) => a - b);
    const { checkTime } = ocr?.ocrList ?? {};
    // What is no date on any calendar was misread, and the user has to choose one.
    this.checkTime = typeof checkTime === 'string' && readDate(checkTime) ? checkTime : dateText(checkTime);
    this.hospitalId = ocr?.hospitalId;
    this.hospitalName = ocr?.hospitalName;
    const templates = this.templates().pipe(
      tap({
        next: ({ reportArray, fuZhuFlag }) => {
          this.isAccessoryExam = !!fuZhuFlag;
          this.sheet = new EditedSheet(reportArray ?? [], lines);
        },
        error: () => this.closePage(),
      }),
    );
    await this.underLoading(() => templates, { message, failure: '解析失败!' });
  }

  async hospitalSelect(): Promise<void> {
    const { accessType } = this.options;
    const params = { listType: 2, ...(accessType && { accessType }) };
    const { result } = await this.appNavCtrl.startModule<Hospital>('report-update/hospital-select', params);
    const hospital = await result;
    if (!hospital) return;
    const { hospitalId, hospitalName } = hospital;
    Object.assign(this, { hospitalId, hospitalName });
    this.inBackground(this.templates(), ({ reportArray }) => {
      if (hospitalId !== this.hospitalId) return;
      this.sheet?.takeReferenceValues(reportArray ?? []);
      this.checkAllIndexAnomaly();
    });
  }

  changeDate(checkTime: string): void {
    this.checkTime = checkTime;
    this.checkAllIndexAnomaly();
  }

  moveUp(row: EditorInputRow): void {
    this.mover.moveUp(this.sheet!.rows, row);
  }

  moveDown(row: EditorInputRow): void {
    this.mover.moveDown(this.sheet!.rows, row);
  }

  removeRow(row: EditorInputRow): void {
    const sheet = this.sheet!;
    this.mover.remove(sheet.rows, row, () => sheet.forget(row));
  }

  /** Offers what the sheet does not show yet, for the place after a row. */
  async showAddIndexPopup(after: number): Promise<void> {
    const { rows } = this.sheet!;
    const missing = this.sheet!.missing();
    const params = { indexList: [...missing.keys()] };
    const added = await this.modalUtils.openDialog<AddedIndexes<SheetIndex>>(IndexReportAddIndexPage, params);
    if (!added?.indexList.length) return;
    const inserted = added.indexList.map((copy): EditorInputRow => {
      const row = missing.get(copy)!;
      const { indexValue, indexUnit } = copy;
      Object.assign(row.indexDetail, { indexValue, indexUnit });
      return { ...row, animation: 'insert' };
    });
    rows.splice(after + 1, 0, ...inserted);
    setTimeout(() => inserted.forEach((row) => (row.animation = '')));
    this.checkAllIndexAnomaly();
  }

  /** The user has corrected a value, or looked at one that was doubtful. */
  takeValue(index: SheetIndex): void {
    index.error_tip = false;
    this.checkIndexAnomaly([index]);
  }

  checkAllIndexAnomaly(): void {
    const filled = this.sheet?.indexes.filter(hasValue) ?? [];
    if (filled.length) this.checkIndexAnomaly(filled);
  }

  private checkIndexAnomaly(indexes: SheetIndex[]): void {
    const check = new Map(indexes.map((index) => [index, index.indexValue]));
    indexes.forEach((index) => this.latestChecks.set(index, check));
    const judged = this.options.judge(this.checkTime || Date.now(), indexes, this.hospitalId ?? undefined);
    this.inBackground(judged, ({ data }) => {
      for (const { indexId, indexAnomaly } of data?.indexList ?? []) {
        const index = indexes.find((item) => String(item.indexId) === String(indexId));
        const isLatest = index && this.latestChecks.get(index) === check && check.get(index) === index.indexValue;
        if (isLatest) index.indexAnomaly = indexAnomaly;
      }
    });
  }

  private templates() {
    return this.reportProvider
      .getBasIndexListByReport(this.reportTypeList.join(), this.hospitalId ?? undefined)
      .pipe(map(({ data }) => required(data)));
  }

  /** For marks and reference values: they keep coming while another page covers this one, and nobody misses them. */
  private inBackground<T>(work: Observable<T>, take: (result: T) => void): void {
    work
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({ next: take, error: (error) => console.warn('SheetEditor', error) });
  }
}

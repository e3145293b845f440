import { inject } from '@angular/core';
import type { Id, ServerReply } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { type AddedIndexes, IndexReportAddIndexPage } from '@shared/components/add-index/index-report-add-index.page';
import { unitText } from '@shared/components/lab-value/unit-text';
import { RowMover } from '@shared/components/mutable-list-row/row-mover';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { type FormCheck, FormChecks } from '@shared/forms/form-checks';
import type { IndexJudgements } from '@shared/health-record/server/report.server';
import { type Loaded, loaded } from '@shared/loading/loaded';
import { type Observable, tap } from 'rxjs';
import {
  type ExamHospital,
  type LabSheet,
  type SheetGroup,
  type SheetRow,
  hasValue,
  isSameIndex,
  unitOf,
} from './lab-sheet';
import { LabSheets } from './lab-sheets';

interface SheetEditorOptions {
  /** The sheet as the user finds it. */
  load(): Observable<LabSheet>;
  /** Has values judged for the person whose sheet it is. */
  judge(checkDate: string | number, rows: SheetRow[], hospitalId?: Id): Observable<ServerReply<IndexJudgements>>;
  /** Opens another list of hospitals than that of those whose reference values are known. */
  chooseHospital?(): Promise<ExamHospital | undefined>;
  /** Says who asks for that list, where it is not the person who is logged in. */
  accessType?: string;
  /** One photographed sheet, line by line: it has no headings, and a line can be put in anywhere. */
  isOneSheet?: true;
  /** Said where the sheet does not load. */
  failure: string;
  /** Said of a numeric index with something else for a value, behind its name. Without it, a value stays as it was typed. */
  notANumber?: string;
}

/**
 * Lets a user enter or correct a lab report. `<sheet-form [editor]="editor" />` shows it, and the same rules hold on every
 * page that has one:
 *
 *     readonly editor = sheetEditor({
 *       load: () => this.labSheets.photographed(this.lines, this.head),
 *       judge: (...sheet) => this.reports.checkIndexAnomaly(this.userId, ...sheet),
 *       failure: '解析失败!',
 *       notANumber: '必须为数字',
 *     });
 *
 *     async save() {
 *       if (!(await this.editor.isComplete())) return;
 *       const exam = this.editor.sheet!.examOf(this.userId);
 *       …
 *     }
 *
 * Make it where fields are set up. It loads by itself.
 */
export const sheetEditor = (options: SheetEditorOptions) => new SheetEditor(options);

export class SheetEditor {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly labSheets = inject(LabSheets);
  private readonly untilClosed = untilClosed();
  private readonly mover = new RowMover<SheetRow>();
  /** Rows whose last request for a judgement has brought none. */
  private readonly unjudged = new WeakSet<SheetRow>();
  private lacksReferenceValues = false;

  readonly stored: Loaded<LabSheet>;
  /** What the sheet said before the user changed anything. */
  private untouched: string[] = [];

  constructor(private readonly options: SheetEditorOptions) {
    this.stored = loaded(() => options.load().pipe(tap((sheet) => (this.untouched = sheet.results.map(entryOf)))), {
      failure: options.failure,
    });
    askBeforeLeaving(() => this.changedValues);
    // What the page passes to the load is set up after this.
    queueMicrotask(() => void this.stored.refresh());
  }

  get isOneSheet(): boolean {
    return !!this.options.isOneSheet;
  }

  /** Missing until the templates are there. */
  get sheet(): LabSheet | undefined {
    return this.stored.value;
  }

  async hospitalSelect(): Promise<void> {
    const sheet = this.sheet!;
    const chosen = await (this.options.chooseHospital?.() ?? this.chooseHospital());
    if (!chosen) return;
    const { hospitalId, hospitalName } = chosen;
    sheet.changeHospital({ hospitalId, hospitalName });
    if (await this.loadReferenceValues()) this.checkIndexAnomaly();
  }

  changeDate(checkTime: string): void {
    this.sheet!.changeDate(checkTime);
    this.checkIndexAnomaly();
  }

  /** What the user must not take for normal: nobody has said so. */
  get notice(): string {
    const doubts = [
      this.lacksReferenceValues && '参考值加载失败',
      this.unjudgedRows.length && '部分数值未能判断是否异常',
    ];
    return doubts.filter(Boolean).join('，');
  }

  /** Asks again for what the notice is about. */
  async retry(): Promise<void> {
    if (!this.lacksReferenceValues || (await this.loadReferenceValues())) this.checkIndexAnomaly(this.unjudgedRows);
  }

  moveUp({ rows }: SheetGroup, row: SheetRow): void {
    this.mover.moveUp(rows, row);
  }

  moveDown({ rows }: SheetGroup, row: SheetRow): void {
    this.mover.moveDown(rows, row);
  }

  removeRow({ rows }: SheetGroup, row: SheetRow): void {
    this.mover.remove(rows, row);
  }

  /** Offers what the sheet does not show yet: for the place behind a row, or for the end. */
  async addIndex(behind?: SheetRow): Promise<void> {
    const sheet = this.sheet!;
    const indexList = sheet.missing();
    if (!indexList.length && !this.isOneSheet) {
      const message = '该类型报告单指标已全部添加, 请选择其它类型报告单';
      return this.alertUtils.showAlert({ header: '提示', message });
    }
    const added = await this.modalUtils.openDialog<AddedIndexes<SheetRow>>(IndexReportAddIndexPage, { indexList });
    if (!added?.indexList.length) return;
    for (const row of added.indexList) row.animation = 'insert';
    sheet.add(added.indexList, behind);
    setTimeout(() => added.indexList.forEach((row) => (row.animation = '')));
    this.checkIndexAnomaly();
  }

  /** Has the platform mark the values that are not normal for that person, day and hospital. */
  checkIndexAnomaly(rows: SheetRow[] = this.sheet?.rows ?? []): void {
    for (const row of rows) if (!hasValue(row)) row.indexAnomaly = '';
    // An answer names the index alone, so two lines of one index are asked about one after the other.
    const turns: SheetRow[][] = [];
    for (const row of rows.filter(hasValue)) {
      const turn = turns.find((others) => !others.some((other) => isSameIndex(other, row)));
      if (turn) turn.push(row);
      else turns.push([row]);
    }
    for (const turn of turns) void this.judgeOnce(turn);
  }

  /** Whether the report can be saved: tells what is missing, and asks where a number may stand beside a wrong unit. */
  async isComplete(): Promise<boolean> {
    const { sheet, options } = this;
    if (!this.formChecks.pass([[sheet, options.failure]])) return false;
    const { checkTime, hospital, notANumber, rivals, examDetails, inForeignUnits } = sheet!;
    const ofHospital: FormCheck = [hospital.hospitalId, '检查医院必须填写'];
    const ofNumbers: FormCheck = [!notANumber || !options.notANumber, `${notANumber?.indexName}${options.notANumber}`];
    const isComplete = this.formChecks.pass([
      [checkTime, '请填写检查日期'],
      ...(this.isOneSheet ? [ofNumbers, ofHospital] : [ofHospital, ofNumbers]),
      [!rivals.length, `${rivals.map(({ indexName }) => indexName).join('、')}是同一指标，只能保留一项`],
      [examDetails.length, '报告单为空'],
    ]);
    if (!isComplete || !inForeignUnits.length) return isComplete;
    const units = inForeignUnits.map(
      (row) => `${row.indexName}在报告单上的单位是 ${unitText(row.foreignUnit)}，这里是 ${unitText(unitOf(row))}`,
    );
    return this.alertUtils.confirm({
      header: '请核对单位',
      message: `${units.join('；')}。数值是否已经换算？`,
      cancelText: '返回修改',
      okText: '已换算',
    });
  }

  private async judgeOnce(rows: SheetRow[]): Promise<void> {
    const sheet = this.sheet!;
    const { checkTime, hospital } = sheet;
    const asked = new Map(rows.map((row) => [row, judgedBy(sheet, row)]));
    const judged = this.options.judge(checkTime || Date.now(), rows, hospital.hospitalId ?? undefined);
    const judgements = (await this.untilClosed(judged))?.data?.indexList;
    for (const row of rows) {
      // It has been changed meanwhile, and is asked about anew.
      if (asked.get(row) !== judgedBy(sheet, row)) continue;
      const judgement = judgements?.find(({ indexId }) => String(indexId) === String(row.indexId));
      if (judgement) {
        row.indexAnomaly = judgement.indexAnomaly;
        this.unjudged.delete(row);
      } else {
        this.unjudged.add(row);
      }
    }
  }

  /** One is soon typed again, a whole sheet is not. */
  private get changedValues(): string {
    const changed = this.sheet?.results.filter((row) => !this.untouched.includes(entryOf(row))) ?? [];
    return changed.map(({ indexValue }) => indexValue).join('');
  }

  private get unjudgedRows(): SheetRow[] {
    return this.sheet?.rows.filter((row) => hasValue(row) && this.unjudged.has(row)) ?? [];
  }

  /** Those of the hospital that was chosen; false where it is another one by the time they come. */
  private async loadReferenceValues(): Promise<boolean> {
    const sheet = this.sheet!;
    const { hospital, templates } = sheet;
    const reportIds = templates.map(({ reportId }) => reportId);
    const renewed = await this.untilClosed(this.labSheets.templates(reportIds, hospital.hospitalId ?? undefined));
    if (sheet.hospital !== hospital) return false;
    this.lacksReferenceValues = !renewed;
    if (renewed) sheet.syncReferenceValue(renewed.templates);
    return true;
  }

  private async chooseHospital(): Promise<ExamHospital | undefined> {
    const { accessType } = this.options;
    const params = { listType: 2, ...(accessType && { accessType }) };
    const { result } = await this.appNavCtrl.startModule('report-update/hospital-select', params);
    return result;
  }
}

const entryOf = ({ reportId, indexId, indexValue }: SheetRow) => [reportId, indexId, indexValue].join();

/** What can be changed on the sheet, and decides whether a value is normal. */
const judgedBy = ({ checkTime, hospital }: LabSheet, row: SheetRow) =>
  JSON.stringify([row.indexValue, unitOf(row), checkTime, hospital.hospitalId]);

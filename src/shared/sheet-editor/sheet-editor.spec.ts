/*
 * Drives the sheet editor through a small page with the real form, LabSheets and ReportProvider,
 * while the stage answers the requests by their path. A test fills the module's two variables,
 * usually through open, before the page is made; then it taps, or calls the editor, and looks at
 * the rows, the messages and the requests sent. Answers that must come late or out of order are
 * Subjects that the test fires itself.
 */
import { Component, inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { type Scene, setStage } from '@core/testing/stage';
import type { OcrIndex } from '@shared/health-record/ocr-records';
import { ReportProvider } from '@shared/health-record/server/report.server';
import { Subject, throwError } from 'rxjs';
import type { SheetRow } from './lab-sheet';
import { LabSheets } from './lab-sheets';
import { sheetEditor } from './sheet-editor';
import { SheetFormComponent } from './sheet-form.component';

/**
 * Read when the sheet loads. The array is refilled in place, so the page's load function sees the
 * lines of the current test.
 */
const lines: OcrIndex[] = [];
/**
 * Read once, while the page is constructed: a test has to set it before it calls open.
 */
let isOneSheet: true | undefined;

@Component({ imports: [SheetFormComponent], template: '<sheet-form [editor]="editor" />' })
class SheetPage {
  private readonly labSheets = inject(LabSheets);
  private readonly reports = inject(ReportProvider);

  readonly editor = sheetEditor({
    load: () => this.labSheets.photographed({ ocrList: { indexDetailArray: lines } }),
    judge: (...sheet) => this.reports.checkIndexAnomaly(7, ...sheet),
    isOneSheet,
    failure: '解析失败!',
    notANumber: '必须为数字',
  });
}

describe('the editor of a lab report', () => {
  const templatesPath = 'healthApp/getBasIndexListByReport';
  const checkPath = 'healthApp/checkIndexAnomaly';
  const glucose = {
    indexId: 151,
    indexCode: 'GLU',
    indexName: '血糖',
    indexType: 'digital',
    indexUnit: 'mmol/L',
    referenceValue: '3.9-6.1',
  };
  // Shared by the tests. LabSheets copies each index into a new object, so a sheet that drops its
  // reference values leaves these alone.
  const reply = { reportArray: [{ reportId: 15, reportName: '血糖', indexArray: [glucose] }] };
  const hospital = { hospitalId: 302, hospitalName: '二院', address: '' };

  afterEach(() => (isOneSheet = undefined));

  const open = async (read: Partial<OcrIndex>[], { replies, ...scene }: Scene = {}) => {
    // A test names only what matters to it; the template and the code of glucose are filled in,
    // and its own fields win.
    lines.splice(0, lines.length, ...read.map((line) => ({ basReportId: 15, index_id: 'GLU', ...line })));
    const stage = setStage(SheetPage, {
      replies: { [templatesPath]: reply, ...replies },
      answers: { 'report-update/hospital-select': hospital },
      ...scene,
    });
    await stage.settle();
    return stage;
  };

  it('asks before a step back takes away a whole sheet, and not for a few values', async () => {
    const stage = await open(
      Array.from({ length: 8 }, () => ({ value: '4.5' })),
      { confirms: false },
    );
    const { rows } = stage.page.editor.sheet!;
    // Two changed values of eight are few enough to leave without a question, so the page closes.
    // With all eight changed the question comes, is answered with no, and the count of closings
    // stays at one.
    for (const row of rows.slice(0, 2)) row.indexValue = '5.6';
    await stage.goBack();
    expect(stage.closedWith).toHaveLength(1);
    for (const row of rows) row.indexValue = '5.6';
    await stage.goBack();
    expect(stage.closedWith).toHaveLength(1);
  });

  it('shows only the latest judgement of a line, and only of the value that stands there', async () => {
    const judgements: Subject<object>[] = [];
    // Each request gets a Subject of its own, numbered from 0 in the order of asking; push returns
    // the new length, hence the -1.
    const judge = () => judgements[judgements.push(new Subject()) - 1];
    const stage = await open([{ value: '9' }], { replies: { [checkPath]: judge } });
    const { editor } = stage.page;
    const [row] = editor.sheet!.rows;
    const answer = async (request: number, indexAnomaly: string) => {
      judgements[request].next({ indexList: [{ indexId: '151', indexAnomaly }] });
      await stage.settle();
      return row.indexAnomaly;
    };
    editor.changeDate('2026-05-01');
    editor.changeDate('2026-05-02');
    // Request 1 is answered before request 0. The late answer belongs to the former date and must
    // not replace "high".
    expect([await answer(1, 'high'), await answer(0, 'low')]).toEqual(['high', 'high']);
    editor.checkIndexAnomaly([row]);
    // The value changes while request 2 is under way, so its answer is about a 9 that no longer
    // stands there. A changed unit, below, makes an answer just as stale.
    row.indexValue = '5';
    expect(await answer(2, '')).toBe('high');
    editor.checkIndexAnomaly([row]);
    row.indexUnit = 'mg/dL';
    expect(await answer(3, '')).toBe('high');
    editor.checkIndexAnomaly([row]);
    // Called on the sheet and not on the editor: it clears the mark and sends no request. The
    // answer to request 4 was given for the former hospital and must not bring a mark back.
    editor.sheet!.changeHospital(hospital);
    expect(await answer(4, 'low')).toBe('');
    row.indexValue = '';
    editor.checkIndexAnomaly([row]);
    // A row without a value is not sent, so there are still the five requests 0 to 4.
    expect([row.indexAnomaly, judgements.length]).toEqual(['', 5]);
  });

  it('says where nobody has judged a value, and has it judged at the next try', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const judged = { indexList: [{ indexId: 151, indexAnomaly: 'high' }] };
    // One answer for each request, in this order. An empty list is no failure of the request, yet
    // it leaves the value without a judgement and has to show the same notice.
    const answers = [judged, throwError(() => new RequestFailure()), { indexList: [] }, judged];
    const stage = await open([{ value: '9' }], { replies: { [checkPath]: () => answers.shift() } });
    const { editor } = stage.page;
    const look = () => [editor.sheet!.rows[0].indexAnomaly, stage.text.includes('部分数值未能判断是否异常')];
    editor.changeDate('2026-05-01');
    await stage.settle();
    const seen = [look()];
    editor.changeDate('2026-05-02');
    // Looked at before the answer is in: the new date has already cleared "high", and the notice
    // waits until the request has failed.
    seen.push(look());
    await stage.settle();
    seen.push(look());
    await stage.tap('点击重试');
    seen.push(look());
    await stage.tap('点击重试');
    expect([...seen, look()]).toEqual([
      ['high', false],
      ['', false],
      ['', true],
      ['', true],
      ['high', false],
    ]);
  });

  it('has two lines of one index judged each by its own value', async () => {
    // The answer holds index 151 twice, in the order of the question. Matched by its id alone, one
    // judgement would land on both lines.
    const judge = ({ indexList }: { indexList: { indexId: number; indexValue: string }[] }) => ({
      indexList: indexList.map(({ indexId, indexValue }) => ({ indexId, indexAnomaly: +indexValue > 6 ? 'high' : '' })),
    });
    const stage = await open([{ value: '5.4' }, { value: '9.8' }], { replies: { [checkPath]: judge } });
    stage.page.editor.checkIndexAnomaly();
    await stage.settle();
    expect(stage.page.editor.sheet!.rows.map(({ indexAnomaly }) => indexAnomaly)).toEqual(['', 'high']);
  });

  it('drops the reference values of the former hospital before those of the next one come, or fail to', async () => {
    const renewed = new Subject<object>();
    // For the first load, the first change of hospital and the second one; the retry gets its
    // answer further down.
    const answers = [reply, renewed, throwError(() => new RequestFailure())];
    vi.spyOn(console, 'warn').mockReturnValue();
    const stage = await open([{ value: '5.4' }], { replies: { [templatesPath]: () => answers.shift() } });
    const [row] = stage.page.editor.sheet!.rows;
    const shown = [row.referenceValue];
    await stage.tap('检查医院');
    // The new templates are still on their way here, so "3.9-6.1" must be gone by now.
    shown.push(row.referenceValue);
    const ofHospital = { ...glucose, referenceValue: '4-6' };
    renewed.next({ reportArray: [{ reportId: 15, reportName: '血糖', indexArray: [ofHospital] }] });
    await stage.settle();
    shown.push(row.referenceValue);
    await stage.tap('检查医院');
    shown.push(row.referenceValue);
    // One judgement for each choice of a hospital, also for the second, whose reference values
    // failed to load.
    expect(stage.sent(checkPath)).toMatchObject([{ hospitalId: 302 }, { hospitalId: 302 }]);
    answers.push({ reportArray: [{ reportId: 15, reportName: '血糖', indexArray: [ofHospital] }] });
    await stage.tap('参考值加载失败');
    expect([...shown, row.referenceValue]).toEqual(['3.9-6.1', undefined, '4-6', undefined, '4-6']);
  });

  it.each<[string, true | undefined, string[], number]>([
    ['a form says that nothing is left to add', undefined, ['该类型报告单指标已全部添加, 请选择其它类型报告单'], 1],
    ['one sheet offers nothing then', true, [], 2],
  ])('has all values judged once one is added; %s', async (_title, isSheet, told, dialogs) => {
    isOneSheet = isSheet;
    const offered: SheetRow[][] = [];
    // Stands in for the dialog: it notes what was offered and fills in 7 for each row, as a user
    // would.
    const openDialog = async (_dialog: unknown, { indexList }: { indexList: SheetRow[] }) => {
      offered.push(indexList);
      return { indexList: indexList.map((row) => Object.assign(row, { indexValue: '7' })) };
    };
    const insulin = { ...glucose, indexId: 152, indexCode: 'INS' };
    const stage = await open([{ value: '9' }], {
      replies: { [templatesPath]: { reportArray: [{ ...reply.reportArray[0], indexArray: [glucose, insulin] }] } },
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });
    for (let times = 0; times < 2; times++) await stage.tap('点击添加');
    // The first dialog offers insulin, and then both indexes are judged, not just the new one. The
    // second tap has nothing to add and sends no further request.
    expect(stage.sent(checkPath)).toMatchObject([{ indexList: [{ indexId: 151 }, { indexId: 152 }] }]);
    expect([stage.told, offered.length]).toEqual([told, dialogs]);
  });

  it.each<[string, true | undefined, string[]]>([
    ['a form', undefined, ['请填写检查日期', '检查医院必须填写', '空腹必须为数字']],
    ['one sheet', true, ['请填写检查日期', '空腹必须为数字', '检查医院必须填写']],
  ])('names what is missing in %s, one thing after the other', async (_title, isSheet, told) => {
    isOneSheet = isSheet;
    const stage = await open([
      { value: '五', originName: '空腹' },
      { value: '9.8', originName: '餐后2小时' },
    ]);
    const { editor } = stage.page;
    const sheet = editor.sheet!;
    // Each message leads to the step that settles it, so the order of the messages decides the
    // path. Correcting "五" to 5.4 makes a rival of 9.8; clearing both lines then leaves the report
    // empty.
    const corrections: Record<string, () => unknown> = {
      请填写检查日期: () => (sheet.checkTime = '2026-05-04'),
      检查医院必须填写: () => sheet.changeHospital(hospital),
      空腹必须为数字: () => (sheet.rows[0].indexValue = '5.4'),
      '空腹、餐后2小时是同一指标，只能保留一项': () => sheet.rows.forEach((row) => (row.indexValue = '')),
      报告单为空: () => (sheet.rows[0].indexValue = '5.4'),
    };
    for (let times = 0; times < 5; times++) {
      // Each try stops at the first thing missing and adds one message, which the next line looks
      // up.
      expect(await editor.isComplete()).toBe(false);
      corrections[stage.told.at(-1)!]();
    }
    expect(await editor.isComplete()).toBe(true);
    expect(stage.told).toEqual([...told, '空腹、餐后2小时是同一指标，只能保留一项', '报告单为空']);
  });

  // Glucose comes in mmol/L here and has no unitList, so mg/dL is a foreign unit and needs a yes.
  // In mmol/L nothing is asked, and the refusal in the first case has no effect.
  it.each([
    ['mmol/L', false, true],
    ['mg/dL', false, false],
    ['mg/dL', true, true],
  ])('asks about a number that is printed in %s: %s', async (unit, confirms, isComplete) => {
    const stage = await open([{ value: '100', unit }], { confirms });
    const sheet = stage.page.editor.sheet!;
    sheet.checkTime = '2026-05-04';
    sheet.changeHospital(hospital);
    expect(await stage.page.editor.isComplete()).toBe(isComplete);
  });

  it('offers another try where the templates do not come, and saves nothing', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The first reply has no template, which LabSheets turns into an error; the second one serves
    // the retry.
    const answers = [{ reportArray: [] }, reply];
    const stage = await open([{ value: '5.4' }], { replies: { [templatesPath]: () => answers.shift() } });
    expect(await stage.page.editor.isComplete()).toBe(false);
    // Told once when loading fails, and once more when the report is to be completed without a
    // sheet.
    expect(stage.told).toEqual(['解析失败!', '解析失败!']);
    await stage.tap('点击重试');
    expect(stage.element.querySelector('input')!.value).toBe('5.4');
  });
});

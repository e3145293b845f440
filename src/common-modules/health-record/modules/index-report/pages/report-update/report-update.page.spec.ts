/*
 * Runs the report form on a stage with scripted server replies, and checks what it asks for, tells
 * the user and sends, and when it closes. `open` sets up the page and waits for its first load;
 * the tests then change the sheet through the editor or tap buttons by their text. The same helper
 * serves the page for uploaded sheets, which extends the form.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { type Scene, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { ReportUpdateFromUploadListPage } from '../report-update-from-upload-list/report-update-from-upload-list.page';
import { type ReportUpdateOptions, ReportUpdatePage } from './report-update.page';

/**
 * The templates are asked for in every mode of the form, the saved report only when one is edited,
 * and then first, because it names the templates.
 */
const templatesPath = 'healthApp/getBasIndexListByReport';
const savedPath = 'recExamDetail/getExamDetailByExamGroupByReport';

/**
 * The code is made from the id, so `C1` in what was read from a photograph means the index with id
 * 1.
 */
const index = (indexId: number, indexName: string) => {
  return { indexId, indexCode: `C${indexId}`, indexName, indexType: 'digital', indexUnit: 'g', indexValue: '' };
};
/**
 * Two indexes in this order: `rows[0]` is 谷丙 and `rows[1]` is 谷草 in the tests below.
 */
const templates = {
  fuZhuFlag: false,
  reportArray: [{ reportId: 12, reportName: '肝功能', indexArray: [index(1, '谷丙'), index(2, '谷草')] }],
};
/**
 * Only the first index has a value on file; the second comes from the template alone.
 */
const savedWith = (indexValue: string) => ({
  examDate: '2026-12-01',
  hospitalId: 301,
  hospitalName: '市一院',
  examList: [{ reportId: 12, detailList: [{ indexId: 1, indexValue, unit: 'g' }] }],
});

describe('the report form', () => {
  const open = async (options: ReportUpdateOptions, scene: Scene = {}, page = ReportUpdatePage) => {
    const params = { healthRecordPageState: { healthRecordUserId: 1001 }, options };
    // The scene's replies come last, so a test can replace a standard one. They are merged here
    // because the `replies` built here take the place of the scene's own below.
    const replies = { [templatesPath]: templates, [savedPath]: savedWith('30'), ...scene.replies };
    const answers = { 'health-record/hospital-select': { id: 301, name: '市一院' } };
    const stage = setStage(page, { ...scene, params, replies, answers });
    await stage.settle();
    return stage;
  };

  // The second case passes template 5 together with a report id, yet asks for 12: a report id
  // makes it an edit, and the templates then come from the saved report. The hospital follows the
  // same source, 301 from the saved report and 302 from the photographed sheet.
  it.each<[string, ReportUpdateOptions, object]>([
    ['创建报告单', { examTemplateIdList: [12, 5] }, { reportIds: '12,5' }],
    ['报告单编辑', { examTemplateIdList: [5], reportId: 7 }, { reportIds: '12', hospitalId: 301 }],
    [
      '报告单解析确认',
      { ocrList: [{ basReportId: 12, index_id: 'C1' }], hospitalId: 302 },
      { reportIds: '12', hospitalId: 302 },
    ],
  ])('opens as %s', async (title, options, asked) => {
    const stage = await open(options);
    expect(stage.text).toContain(title);
    expect(stage.sent(templatesPath)).toEqual([expect.objectContaining(asked)]);
  });

  const failure = throwError(() => new RequestFailure());

  // Either request may fail, or the templates may come without their list or without the indexes
  // of a report. All four must count as a failed load, or a save could overwrite the report with
  // half of it.
  it.each<[string, unknown]>([
    [savedPath, failure],
    [templatesPath, failure],
    [templatesPath, {}],
    [templatesPath, { reportArray: [{ reportId: 12, reportName: '肝功能' }] }],
  ])('saves nothing of a report that has not come whole: %s', async (path, reply) => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const stage = await open({ reportId: 7 }, { replies: { [path]: reply } });
    await stage.tap('保存');
    // The message is expected twice, over the opening and the attempt to save.
    expect(stage.told).toEqual(['数据加载错误', '数据加载错误']);
    expect(stage.sent('recExam/updateExam')).toEqual([]);
    expect(stage.text).toContain('报告单编辑');
  });

  it('stays open when the server refuses, and closes once the report is saved', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The reply is a function that reads this at each call, so the server's answer can change
    // while the page stays open.
    let code = -1;
    const stage = await open({ examTemplateIdList: [12] }, { replies: { 'healthApp/saveExam': () => ({ code }) } });
    const sheet = stage.page.editor.sheet!;
    sheet.checkTime = '2026-12-01';
    // Not a number, so the first save must stop before the server is asked. The second save gets
    // through and meets code -1, which gives the second message.
    sheet.rows[1].indexValue = '三十';
    await stage.tap('检查医院');
    await stage.tap('保存');
    sheet.rows[1].indexValue = '30';
    await stage.tap('保存');
    expect([stage.told, stage.closedWith]).toEqual([['谷草必须为有效数字', '操作失败'], []]);
    code = 0;
    await stage.tap('保存');
    expect([stage.told.at(-1), stage.closedWith]).toEqual(['操作成功', [undefined]]);
    // The first row was left empty and must not be sent: `toMatchObject` compares the length of
    // arrays, so an extra entry would fail.
    const dailyIndexInfoList = [{ indexId: 2, indexValue: '30', indexUnit: 'g' }];
    const body = { hospitalId: 301, hospitalName: '市一院', examDetails: [{ basReportId: 12, dailyIndexInfoList }] };
    expect(stage.sent('healthApp/saveExam').at(-1)).toMatchObject(body);
  });

  // `ocrId` and `fromType` are no part of the sheet; the subclass adds them through `extraParams`.
  it('saves a sheet of the upload list with its id', async () => {
    const ocrList = [{ basReportId: 12, index_id: 'C1', value: '30' }];
    const sheet = { ocrList, ocrId: 9, hospitalId: 301, checkTime: '2026-12-01' };
    const stage = await open(sheet, {}, ReportUpdateFromUploadListPage);
    await stage.tap('保存');
    expect(stage.sent('healthApp/saveExam')).toEqual([expect.objectContaining({ ocrId: 9, fromType: 0 })]);
  });

  it('saves a changed report over the old one, and once more where the answer was lost', async () => {
    // Status 0 means that no response arrived, so the server may or may not have saved. The second
    // answer is a plain success.
    const answers = [throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))), ''];
    const replies = { 'recExam/updateExam': () => answers.shift() };
    const stage = await open({ reportId: 7 }, { replies, confirms: false });
    await stage.tap('保存');
    expect(stage.closedWith).toEqual([]);
    await stage.tap('保存');
    const body = { newPatientUserId: 1001, examId: 7, checkTime: '2026-12-01', hospitalId: 301 };
    expect(stage.sent('recExam/updateExam')).toEqual(Array(2).fill(expect.objectContaining(body)));
    expect([stage.told.at(-1), stage.closedWith]).toEqual(['操作成功', [undefined]]);
  });

  // The form compares the file with what it loaded and what it has sent since. With 30 loaded,
  // sending 31 leaves both known, so finding 31 on file does not block 32. Finding 50 does: 33 is
  // not sent, and the sheet is loaded again with 50. That load starts the known contents afresh,
  // so 51 can then be saved.
  it('overwrites what it has sent itself without an answer, and shows what somebody else has saved meanwhile', async () => {
    let onFile = '30';
    const unanswered = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    const replies = { [savedPath]: () => savedWith(onFile), 'recExam/updateExam': unanswered };
    const stage = await open({ reportId: 7 }, { replies });
    // Gives the number of updates sent so far and the value that the first row shows after the
    // save.
    const save = async (indexValue: string) => {
      stage.page.editor.sheet!.rows[0].indexValue = indexValue;
      await stage.tap('保存');
      return [stage.sent('recExam/updateExam').length, stage.page.editor.sheet!.rows[0].indexValue];
    };
    expect(await save('31')).toEqual([1, '31']);
    onFile = '31';
    expect(await save('32')).toEqual([2, '32']);
    onFile = '50';
    expect(await save('33')).toEqual([2, '50']);
    expect(await save('51')).toEqual([3, '51']);
  });

  it.each([true, false])('deletes the report where the user says so: %s', async (confirms) => {
    const stage = await open({ reportId: 7 }, { confirms });
    stage.element.querySelector<HTMLElement>('ion-footer ion-button')!.click();
    await stage.settle();
    // The length serves as the expected number of closings too: one after a yes, none after a no.
    const deleted = confirms ? [{ examId: 7, newPatientUserId: 1001, basReportId: undefined }] : [];
    expect([stage.sent('recExam/deleteExamByReport'), stage.closedWith.length]).toEqual([deleted, deleted.length]);
  });
});

import { RequestFailure } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { type Scene, setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { ReportUpdateFromUploadListPage } from '../report-update-from-upload-list/report-update-from-upload-list.page';
import { type ReportUpdateOptions, ReportUpdatePage } from './report-update.page';

const templatesPath = 'healthApp/getBasIndexListByReport';
const savedPath = 'recExamDetail/getExamDetailByExamGroupByReport';
const checkPath = 'healthApp/checkIndexAnomaly';

const index = (indexId: number, indexName: string) => {
  return { indexId, indexCode: `C${indexId}`, indexName, indexType: 'digital', indexUnit: 'g', indexValue: '' };
};
const templates = {
  fuZhuFlag: false,
  reportArray: [{ reportId: 12, reportName: '肝功能', indexArray: [index(1, '谷丙'), index(2, '谷草')] }],
};
const saved = {
  examDate: '2026-12-01',
  hospitalId: 301,
  hospitalName: '市一院',
  examList: [{ reportId: 12, detailList: [{ indexId: 1, indexValue: '30', unit: 'g' }] }],
};

describe('the report form', () => {
  const open = async (options: ReportUpdateOptions, scene: Scene = {}, page = ReportUpdatePage) => {
    const params = { healthRecordPageState: { healthRecordUserId: 1001 }, options };
    const replies = { [templatesPath]: templates, [savedPath]: saved, ...scene.replies };
    const providers = [{ provide: ModalUtils, useValue: {} }];
    const stage = setStage(page, { ...scene, params, replies, providers });
    await stage.settle();
    return stage;
  };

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

  it.each<[string, unknown]>([
    [savedPath, failure],
    [templatesPath, failure],
    [templatesPath, {}],
    [templatesPath, { reportArray: [{ reportId: 12, reportName: '肝功能' }] }],
  ])('saves nothing of a report that has not come whole: %s', async (path, reply) => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const stage = await open({ reportId: 7 }, { replies: { [path]: reply } });
    await stage.tap('保存');
    expect(stage.told).toEqual(['数据加载错误', '数据加载错误']);
    expect(stage.sent('recExam/updateExam')).toEqual([]);
    expect(stage.text).toContain('报告单编辑');
  });

  it('names the first thing that is missing, and stays open when the server refuses', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    let code = -1;
    const stage = await open({ examTemplateIdList: [12] }, { replies: { 'healthApp/saveExam': () => ({ code }) } });
    const form = stage.page.form.value!;
    await stage.tap('保存');
    form.checkTime = '2026-12-01';
    await stage.tap('保存');
    form.hospital = { hospitalId: 301, hospitalName: '市一院' };
    form.reportFormData[2].indexValue = '三十';
    await stage.tap('保存');
    form.reportFormData[2].indexValue = '';
    await stage.tap('保存');
    expect(stage.told).toEqual(['请填写检查日期', '检查医院必须填写', '谷草必须为有效数字', '报告单为空']);
    form.reportFormData[2].indexValue = '30';
    await stage.tap('保存');
    expect([stage.told.at(-1), stage.closedWith]).toEqual(['操作失败', []]);
    code = 0;
    await stage.tap('保存');
    expect([stage.told.at(-1), stage.closedWith]).toEqual(['操作成功', [undefined]]);
  });

  it('saves a sheet of the upload list with its id', async () => {
    const ocrList = [{ basReportId: 12, index_id: 'C1', value: '30' }];
    const sheet = { ocrList, ocrId: 9, hospitalId: 301, checkTime: '2026-12-01' };
    const stage = await open(sheet, {}, ReportUpdateFromUploadListPage);
    await stage.tap('保存');
    expect(stage.sent('healthApp/saveExam')).toEqual([expect.objectContaining({ ocrId: 9, fromType: 0 })]);
  });

  it('saves a changed report over the old one', async () => {
    const stage = await open({ reportId: 7 });
    await stage.tap('保存');
    const body = { newPatientUserId: 1001, examId: 7, checkTime: '2026-12-01', hospitalId: 301 };
    expect(stage.sent('recExam/updateExam')).toEqual([expect.objectContaining(body)]);
  });

  it.each([true, false])('deletes the report where the user says so: %s', async (confirms) => {
    const stage = await open({ reportId: 7 }, { confirms });
    stage.element.querySelector<HTMLElement>('ion-footer ion-button')!.click();
    await stage.settle();
    const deleted = confirms ? [{ examId: 7, newPatientUserId: 1001, basReportId: undefined }] : [];
    expect([stage.sent('recExam/deleteExamByReport'), stage.closedWith.length]).toEqual([deleted, deleted.length]);
  });

  it('shows the judgement of the value that stands in the row, not of one before it', async () => {
    const replies: Subject<object>[] = [];
    const judge = () => {
      replies.push(new Subject());
      return replies.at(-1);
    };
    const stage = await open({ examTemplateIdList: [12] }, { replies: { [checkPath]: judge } });
    const form = stage.page.form.value!;
    const [row, other] = form.rows;
    const check = (indexValue: string) => {
      row.indexValue = indexValue;
      stage.page.checkIndexAnomaly(form, [row]);
    };
    check('5');
    check('50');
    replies[1].next({ indexList: [{ indexId: '1', indexAnomaly: 'high' }] });
    replies[0].next({ indexList: [{ indexId: 1, indexAnomaly: 'low' }] });
    expect(row.indexAnomaly).toBe('high');
    check('');
    expect([row.indexAnomaly, replies.length]).toEqual(['', 2]);

    row.indexValue = '7';
    stage.page.dateSelect(form, '2026-12-03');
    expect(stage.sent(checkPath).at(-1)).toMatchObject({
      patientUserId: 1001,
      checkDate: '2026-12-03',
      indexList: [{ indexId: 1, indexValue: '7', indexName: '谷丙' }],
    });
    expect(other.indexAnomaly).toBe('');
  });
});

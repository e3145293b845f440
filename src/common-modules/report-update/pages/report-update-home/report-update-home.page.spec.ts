/*
 * Drives the editor page on a stage with canned server replies and a fake alert that taps a chosen
 * button at once. The cases cover the question before saving, the notice about missing basic data,
 * the moment when the rows appear, and a sheet whose templates do not come.
 */
import { RequestFailure } from '@core/http/server-reply';
import { AlertUtils } from '@core/overlays/alert-utils';
import { setStage } from '@core/testing/stage';
import type { AlertOptions } from '@ionic/angular';
import { HealthRecordGlobalProvider } from '@shared/health-record/health-record-global-provider';
import { Subject } from 'rxjs';
import { OcrReportEditorBase } from './report-update-home.page';

describe('the editor of a photographed lab sheet', () => {
  const template = {
    reportId: 13,
    reportName: '肾功能',
    indexArray: [{ indexId: 1301, indexCode: 'CREA', indexName: '肌酐', indexType: 'digital', indexUnit: 'μmol/L' }],
  };
  // The row read from the photo refers to the template above: basReportId 13 equals its reportId,
  // and index_id holds the indexCode 'CREA', not the numeric indexId 1301.
  const ocrData = {
    hospitalId: 301,
    hospitalName: '江州市第一人民医院',
    ocrList: { checkTime: '2026-05-04', indexDetailArray: [{ basReportId: 13, index_id: 'CREA', value: '128' }] },
  };

  /** Which button of the question is tapped; none closes it. */
  let answer: string | undefined;

  // Replies and extras given by a test are spread last and so replace the defaults. The template
  // is cloned for each request, so that changes made to one reply cannot reach the next test.
  const open = async (replies: object = {}, extras: object = {}) => {
    // Runs the handler before showAlert resolves, without drawing an alert. Ionic also allows
    // plain strings as buttons, hence the checks for an object.
    const showAlert = async ({ buttons }: AlertOptions) => {
      const tapped = buttons?.find((button) => typeof button === 'object' && button.text === answer);
      if (typeof tapped === 'object') void tapped.handler?.(undefined);
    };
    const stage = setStage(OcrReportEditorBase, {
      params: { healthRecordUserId: 7, extras: { ocrData, ocrId: 5, fromType: 1, isConfirm: true, ...extras } },
      replies: {
        'healthApp/getBasIndexListByReport': () => ({ reportArray: [structuredClone(template)] }),
        ...replies,
      },
      providers: [HealthRecordGlobalProvider, { provide: AlertUtils, useValue: { showAlert } }],
    });
    await stage.enter();
    return stage;
  };

  // The third row reads: 保存 is tapped and the server answers code -1, so one save was sent,
  // nothing is confirmed, the server's msg is told, and the page stays open.
  it.each([
    { tapped: '保存', reply: { code: 0 }, saved: [{}], confirmed: [{ ocrId: 5 }], told: '操作成功' },
    { tapped: '不保存', reply: undefined, saved: [{ pageFrom: 'baoGaoJieDu' }], confirmed: [], told: '操作成功' },
    { tapped: '保存', reply: { code: -1, msg: '日期重复' }, saved: [{}], confirmed: [], told: '日期重复' },
    { tapped: undefined, reply: undefined, saved: [], confirmed: [], told: undefined },
  ])(
    '$tapped, $reply: confirms only what was saved for the record',
    async ({ tapped, reply, saved, confirmed, told }) => {
      answer = tapped;
      const stage = await open({ 'healthApp/saveExam': reply });
      await stage.tap('确认');
      // toMatchObject compares the lengths of arrays, so [{}] demands exactly one save with
      // whatever content, and [] demands none.
      expect(stage.sent('healthApp/saveExam')).toMatchObject(saved);
      expect(stage.sent('ocrAPPReport/confirmSaveOcrToHealth')).toEqual(confirmed);
      expect(stage.told).toEqual(told ? [told] : []);
      expect(stage.returnedTo).toEqual(told === '操作成功' ? ['report-analyser/report-upload'] : []);
    },
  );

  // One gap is enough for the notice: the second record knows the sex but not the age.
  it.each([
    [{ age: 66, gender: '女' }, false],
    [{ age: '', gender: '女' }, true],
  ])('asks for age and sex only where the record lacks them: %j', async (recMain, isAsked) => {
    const stage = await open({ 'healthRecords/getUserInfo': { recMain } });
    expect(stage.element.textContent.includes('未完善基本信息')).toBe(isAsked);
  });

  it('shows the rows only once it is known what stands above them, or that nobody will say', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The Subject keeps the reply pending, so the first check runs while the notice is still
    // undecided. The error then ends the waiting without a record.
    const info = new Subject();
    const stage = await open({ 'healthRecords/getUserInfo': info });
    expect(stage.text).not.toContain('肌酐');
    info.error(new RequestFailure());
    await stage.settle();
    expect(stage.text).toContain('肌酐');
  });

  it('closes where the templates of the sheet do not come', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // This reply has no reportArray, so the load fails: the editor's failure text is told, and the
    // page closes without an answer.
    const stage = await open({ 'healthApp/getBasIndexListByReport': {} });
    expect([stage.told, stage.closedWith]).toEqual([['解析失败!'], [undefined]]);
  });
});

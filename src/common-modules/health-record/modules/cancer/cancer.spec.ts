/*
 * Drives the editor of the main record and the dialog for the kind of cancer through `setStage`,
 * which puts a component on a stage with canned replies and records what is told, sent and closed.
 * The editor is tried with no record, with a stored one, with a reader's permission and with a
 * failed load. In the editor's tests the dialog is replaced by a stub that answers with `liver`;
 * the last test runs the real dialog.
 */
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import { throwError } from 'rxjs';
import { CancerTypeComponent } from './components/cancer-type/cancer-type.component';
import { CancerMainUpdatePage } from './pages/cancer-main-update/cancer-main-update.page';

const liver = { id: 102, name: '肝癌' };

describe('the editor of a cancer', () => {
  const healthRecordPageState = ownRecordState(1001);
  const providers = [{ provide: ModalUtils, useValue: { openDialog: async () => liver } }];
  const loading = 'recCancerMain/read/cancerMain';
  // `stored` is the answer to the loading request, or an observable that fails. The default
  // permission 2 lets the page write; with 1 it only shows the record.
  const show = (stored: unknown, permissionReportIndex = 2) =>
    setStage(CancerMainUpdatePage, {
      params: { healthRecordPageState: { ...healthRecordPageState, permissionReportIndex } },
      replies: { [loading]: stored },
      providers,
    });

  it('begins a record where there is none', async () => {
    const stage = show(undefined);
    await stage.enter();
    expect(stage.text).toContain('新增癌症');
    // Three saves follow one another: without a kind, with a kind but no day, and with both. Each
    // of the first two is refused with one message, so only the third sends anything.
    await stage.tap('保存');
    await stage.tap('癌症选择');
    await stage.tap('保存');
    stage.page.cancer.form.confirmedDateStr = '2026-03-01';
    await stage.tap('保存');
    expect(stage.told).toEqual(['请选择一种癌症类型', '请选择确诊时间', '提交成功']);
    expect(stage.sent(loading)[0]).toEqual({ newPatientUserId: 1001 });
    // `toEqual` passes over properties that are undefined, so the undefined `id` of a new record
    // does not matter here.
    expect(stage.sent('recCancerMain')).toEqual([
      { newPatientUserId: 1001, cancerId: 102, cancerName: '肝癌', confirmedDateStr: '2026-03-01', staging: '' },
    ]);
    expect(stage.closedWith).toHaveLength(1);
  });

  it('changes the record that is there, for whoever may write', async () => {
    const stored = { id: 9, cancerId: 101, cancerName: '胃癌', confirmedDateStr: '2025-01-02', staging: 'ⅡA' };
    const stage = show(stored);
    await stage.enter();
    expect(stage.text).toContain('编辑癌症');
    await stage.tap('保存');
    // Everything loaded goes back unchanged, the id 9 included, with the owner added.
    expect(stage.sent('recCancerMain')).toEqual([{ ...stored, newPatientUserId: 1001 }]);

    // A TestBed that has been used takes no further configuration, so the second stage needs a
    // reset first.
    TestBed.resetTestingModule();
    const reader = show(stored, 1);
    await reader.enter();
    expect(reader.text).toContain('胃癌');
    expect(reader.text).not.toContain('保存');
  });

  it('has no form while nobody knows what is there', async () => {
    const stage = show(throwError(() => new RequestFailure({ httpCode: 0 })));
    await stage.enter();
    expect(stage.text).toContain('点击重试');
    // A form shown here could be saved without the id of a record that may well exist.
    expect(stage.text).not.toMatch(/保存|癌症选择/);
  });
});

it('a kind of cancer counts only in the group that is shown', async () => {
  const dismiss = vi.fn();
  const groups = [
    { name: '消化系统', cancerList: [{ id: 101, name: '胃癌' }, liver] },
    { name: '呼吸系统', cancerList: [{ id: 201, name: '肺癌' }] },
  ];
  const stage = setStage(CancerTypeComponent, {
    replies: { 'cancerInfo/read/list': groups },
    providers: [{ provide: IonModalToken, useValue: { dismiss } }],
  });
  await stage.enter();
  // Taps the words and then 确定, and expects exactly one refusal. `splice(0)` empties the list, so
  // the next round counts from nothing.
  const refused = async (...taps: string[]) => {
    for (const words of [...taps, '确定']) await stage.tap(words);
    expect(stage.told.splice(0)).toEqual(['请选择癌症类型']);
  };
  // The second tap on the same kind takes the mark away again.
  await refused('胃癌', '胃癌');
  // The mark moves from 胃癌 to 肝癌, but the group then shown has none of its own.
  await refused('胃癌', '肝癌', '呼吸系统');
  expect(dismiss).not.toHaveBeenCalled();
  // Coming back finds 肝癌 still marked, since each group keeps its mark.
  await stage.tap('消化系统');
  await stage.tap('确定');
  expect(dismiss).toHaveBeenCalledExactlyOnceWith(liver);
});

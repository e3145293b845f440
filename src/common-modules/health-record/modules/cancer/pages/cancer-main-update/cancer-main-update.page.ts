/*
 * Edits the main cancer record in a form that `storedForm` loads, holds and saves. The dialog and
 * the picker write into that same form, and `saveForm` checks it before it sends the whole record
 * with its owner.
 */
import { Component, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { map } from 'rxjs';
import { RecordPage } from '../../../../record.page';
import { type CancerMainRecord, CancerServerApis, type CancerType } from '../../cancer.server';
import { CancerTypeComponent } from '../../components/cancer-type/cancer-type.component';

/**
 * The label doubles as the stored value, so a changed label would no longer match records saved
 * under the old one.
 */
const stagingTmpl = ['0', 'ⅠA', 'ⅠB', 'ⅡA', 'ⅡB', 'Ⅲ', 'Ⅳ', '未知'].map((stage) => ({ text: stage, value: stage }));

/** Writes down which cancer the person has. There is one record, which the page loads if it is there already. */
@Component({
  selector: 'cancer-main-update-page',
  imports: [AppSharedModule],
  templateUrl: './cancer-main-update.page.html',
})
export class CancerMainUpdatePage extends RecordPage {
  readonly serverApis = inject(CancerServerApis);
  private readonly modalUtils = inject(ModalUtils);
  private readonly columnPicker = inject(ColumnPicker);
  private readonly formChecks = inject(FormChecks);

  readonly today = new Date();
  /**
   * Where no record exists the load gives `{}`, so the empty values above it stay. That is how a
   * first save comes to send `staging: ''`.
   */
  readonly cancer = storedForm<Required<CancerMainRecord>>(
    { id: null, cancerId: null, cancerName: null, confirmedDateStr: '', staging: '' },
    () => this.serverApis.recCancerMainList(this.healthRecordUserId).pipe(map(({ data }) => data ?? {})),
    { isShared: true, unasked: (form) => form },
  );

  async cancerTypeList(): Promise<void> {
    const type = await this.modalUtils.openDialog<CancerType>(CancerTypeComponent);
    // Sets id and name in one go, so that they cannot drift apart. A dialog closed without a
    // choice changes nothing.
    if (type) Object.assign(this.cancer.form, { cancerId: type.id, cancerName: type.name });
  }

  async showStagingPicker(): Promise<void> {
    const chosen = await this.columnPicker.pickOne(stagingTmpl, this.cancer.form.staging ?? '', { title: '选择分期' });
    // Leaving the picker without a choice keeps the former staging.
    if (chosen) this.cancer.form.staging = chosen;
  }

  async saveForm(): Promise<void> {
    const { cancerId, confirmedDateStr } = this.cancer.form;
    // The order decides which message comes first: with both missing, the person is told of the
    // kind, not the day. The staging is not checked and may stay empty.
    const isComplete = this.formChecks.pass([
      [cancerId, '请选择一种癌症类型'],
      [confirmedDateStr, '请选择确诊时间'],
    ]);
    if (!isComplete) return;
    const newPatientUserId = this.healthRecordUserId;
    // Takes `id` out to turn its null into undefined for a new record; a stored id such as 9 goes
    // through unchanged. The owner comes from the page, not from the form.
    await this.cancer.save(
      ({ id, ...cancer }) => this.serverApis.recCancerMain({ ...cancer, id: id ?? undefined, newPatientUserId }),
      { success: '提交成功' },
    );
  }
}

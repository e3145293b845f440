/*
 * Edits a disease, or takes down a new one. The base class keeps the form and carries out the
 * saving; this class gives it the empty fields, the way to load a stored entry and the request
 * that sends it. A name and a start are asked for before anything is sent.
 */
import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { type DiseaseHistory, MedicalHistoryServerApis } from '@shared/health-record/server/medical-history.server';
import { EntryEditorPage } from '../../../../entry-pages/entry-editor.page';

/** Writes down a disease that the person has or had. */
@Component({
  selector: 'disease-history-update-page',
  imports: [AppSharedModule],
  templateUrl: './disease-history-update.page.html',
})
export class DiseaseHistoryUpdatePage extends EntryEditorPage<Required<Omit<DiseaseHistory, 'id'>>> {
  private readonly server = inject(MedicalHistoryServerApis);
  private readonly formChecks = inject(FormChecks);
  private readonly toastUtils = inject(ToastUtils);

  readonly today = new Date();
  readonly entry = this.entryForm(
    { diseaseName: '', diseaseDesc: '', startDateStr: '', endDateStr: '', treatment: '' },
    (id) => this.server.getDiseaseHistoryDetail(id),
  );

  /** Tells of a mistake, and leaves it to the user. */
  changeDate(): void {
    const { startDateStr, endDateStr } = this.form;
    // Compares the dates as texts, which is right as long as both have the year first and padded
    // numbers: '2021-03' < '2021-10'. Equal dates pass, as does an empty end.
    if (startDateStr && endDateStr && endDateStr < startDateStr) {
      void this.toastUtils.showToast('结束时间不能早于开始时间！');
    }
  }

  async saveForm(): Promise<void> {
    const { diseaseName, startDateStr } = this.form;
    // The description, the end and the treatment may stay empty, so they aren't listed here.
    const isComplete = this.formChecks.pass([
      [diseaseName, '疾病名称未填写！'],
      [startDateStr, '开始时间未选择！'],
    ]);
    if (isComplete) await this.save((disease) => this.server.updateDiseaseHistory(disease), { failure: '传输错误' });
  }
}

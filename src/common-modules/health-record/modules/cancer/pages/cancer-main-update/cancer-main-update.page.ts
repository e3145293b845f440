import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { closePage } from '@core/navigation/close-page';
import { ModalUtils } from '@core/overlays/modal-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { FormChecks } from '@shared/forms/form-checks';
import { tap } from 'rxjs';
import { RecordPage } from '../../../../record.page';
import { type CancerMainRecord, CancerServerApis, type CancerType } from '../../cancer.server';
import { CancerTypeComponent } from '../../components/cancer-type/cancer-type.component';

const stagingTmpl = ['0', 'ⅠA', 'ⅠB', 'ⅡA', 'ⅡB', 'Ⅲ', 'Ⅳ', '未知'].map((stage) => ({ text: stage, value: stage }));

/** Writes down which cancer the person has. There is one record, which the page loads if it is there already. */
@Component({
  selector: 'cancer-main-update-page',
  imports: [AppSharedModule],
  templateUrl: './cancer-main-update.page.html',
})
export class CancerMainUpdatePage extends RecordPage implements OnInit {
  readonly serverApis = inject(CancerServerApis);
  private readonly modalUtils = inject(ModalUtils);
  private readonly columnPicker = inject(ColumnPicker);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();
  private readonly closePage = closePage();

  readonly today = new Date();
  readonly cancerForm = {
    newPatientUserId: this.healthRecordUserId,
    cancerId: null as Id | null,
    cancerName: null as string | null,
    confirmedDateStr: '',
    staging: '',
  };
  /** Of the record that is there already. */
  id?: Id;
  /** Until then nobody knows whether there is one, and nothing can be entered. */
  isLoaded = false;

  ngOnInit(): void {
    void this.loadData();
  }

  async loadData(): Promise<void> {
    const reply = await this.underLoading(() =>
      this.serverApis.recCancerMainList(this.healthRecordUserId).pipe(tap({ error: () => this.closePage() })),
    );
    if (reply) this.fill(reply.data ?? {});
  }

  async cancerTypeList(): Promise<void> {
    const type = await this.modalUtils.openDialog<CancerType>(CancerTypeComponent);
    if (type) Object.assign(this.cancerForm, { cancerId: type.id, cancerName: type.name });
  }

  async showStagingPicker(): Promise<void> {
    const columns = [{ name: 'staging', options: stagingTmpl }];
    const chosen = await this.columnPicker.pick(columns, { staging: this.cancerForm.staging }, { title: '选择分期' });
    if (chosen) this.cancerForm.staging = chosen['staging'].text;
  }

  async saveForm(): Promise<void> {
    const { cancerForm, id } = this;
    const isComplete = this.formChecks.pass([
      [cancerForm.cancerId, '请选择一种癌症类型'],
      [cancerForm.confirmedDateStr, '请选择确诊时间'],
    ]);
    if (!isComplete) return;
    const send = () => this.serverApis.recCancerMain({ ...cancerForm, id }).pipe(tap(() => this.closePage()));
    await this.underLoading(send, { success: '提交成功' });
  }

  private fill({ id, cancerId, cancerName, confirmedDateStr, staging }: CancerMainRecord): void {
    this.id = id;
    Object.assign(this.cancerForm, {
      cancerId: cancerId ?? null,
      cancerName: cancerName ?? null,
      confirmedDateStr: confirmedDateStr ?? '',
      staging: staging ?? '',
    });
    this.isLoaded = true;
  }
}

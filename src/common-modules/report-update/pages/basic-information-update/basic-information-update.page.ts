import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { BasicInformationFieldsComponent } from '@shared/health-record/basic-information/basic-information-fields.component';
import {
  BasicInformationForm,
  basicInformationChecks,
  fillForm,
} from '@shared/health-record/basic-information/basic-information-form';
import { HealthRecordGlobalProvider } from '@shared/health-record/health-record-global-provider';
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { loaded } from '@shared/loading/loaded';
import { switchMap, tap } from 'rxjs';

/** Completes what the judgement of lab values needs to know of the record's owner, and returns to the lab sheet. */
@Component({
  selector: 'basic-information-update-page',
  imports: [AppSharedModule, BasicInformationFieldsComponent],
  templateUrl: './basic-information-update.page.html',
})
export class ReportUpdateBasicInformationPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(HealthRecordServerApis);
  private readonly globalProvider = inject(HealthRecordGlobalProvider);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly healthRecordUserId = this.appNavCtrl.getParams<{ healthRecordUserId: Id }>()!.healthRecordUserId;
  readonly basicInformationDetail = new BasicInformationForm();
  /** Without it there is no form: an empty one must not replace what is on file. */
  readonly stored = loaded(() =>
    this.serverApis
      .getRecMainDetail(this.healthRecordUserId)
      .pipe(tap((detail) => fillForm(this.basicInformationDetail, detail ?? {}))),
  );

  ngOnInit(): void {
    void this.stored.refresh();
  }

  async saveForm(): Promise<void> {
    const form = this.basicInformationDetail;
    const [name, ...others] = basicInformationChecks(form, this.idCardUtils);
    if (!this.formChecks.pass([name, [form.idCode, '请输入身份证号'], ...others])) return;
    const userId = this.healthRecordUserId;
    const save = this.serverApis.editUserInfo({ userId, ...form }).pipe(
      switchMap(() => this.serverApis.getBasicUserInfo(userId)),
      tap((info) => this.globalProvider.updateBasicUserInfo(info?.recMain ?? {})),
    );
    const saved = await this.underLoading(() => save, { message: '保存中...' });
    if (saved !== undefined) this.appNavCtrl.back('/report-update/report-update-home');
  }
}

import { Component, type OnInit, inject } from '@angular/core';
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
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { RecordPage } from '../../record.page';

/** Edits the basic information of the record's owner. */
@Component({
  selector: 'basic-information-update-page',
  imports: [AppSharedModule, BasicInformationFieldsComponent],
  templateUrl: './basic-information-update.page.html',
})
export class BasicInformationUpdatePage extends RecordPage implements OnInit {
  readonly serverApis = inject(HealthRecordServerApis);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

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
    if (!this.formChecks.pass(basicInformationChecks(form, this.idCardUtils))) return;
    const call = () => this.serverApis.editUserInfo({ userId: this.healthRecordUserId, ...form });
    if (await this.underLoading(call, { message: '保存中...' })) this.appNavCtrl.pop();
  }
}

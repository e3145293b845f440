import { Component, EventEmitter, Input, Output, booleanAttribute, inject } from '@angular/core';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { map } from 'rxjs';
import { BasicInformationFieldsComponent } from './basic-information-fields.component';
import {
  BasicInformationForm,
  basicInformationChecks,
  fieldsToSend,
  storedInformation,
} from './basic-information-form';

/**
 * A whole page on which the basic information of a record's owner is edited:
 *
 *     <basic-information-editor [healthRecordUserId]="healthRecordUserId" (saved)="appNavCtrl.pop()" />
 */
@Component({
  selector: 'basic-information-editor',
  imports: [AppSharedModule, BasicInformationFieldsComponent],
  templateUrl: './basic-information-editor.component.html',
  // The framework slides it in as a whole.
  host: { class: 'ion-page' },
})
export class BasicInformationEditorComponent {
  private readonly serverApis = inject(HealthRecordServerApis);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly loginStateProvider = inject(LoginStateProvider);

  @Input({ required: true }) healthRecordUserId: OwnerId;
  /** Other documents than the identity card will do as well. */
  @Input({ transform: booleanAttribute }) withDocumentTypes = false;
  @Output() readonly saved = new EventEmitter<void>();

  readonly information = storedForm(
    new BasicInformationForm(),
    () => this.serverApis.getRecMainDetail(this.healthRecordUserId).pipe(map(storedInformation)),
    { isShared: true, unasked: (form) => form },
  );

  async saveForm(): Promise<void> {
    const { form, stored } = this.information;
    // Without a field for them, other documents could not be corrected.
    const shown = this.withDocumentTypes ? form : { ...form, passport: '', pass: '', otherpass: '' };
    const [name, ...others] = basicInformationChecks(shown, this.idCardUtils);
    const idCode = [this.withDocumentTypes || form.idCode, '请输入身份证号'] as const;
    if (!this.formChecks.pass([name, idCode, ...others])) return;
    const fields = fieldsToSend(form, stored.value ?? {});
    const save = () => this.serverApis.editUserInfo({ userId: this.healthRecordUserId, ...fields });
    if (!(await this.information.submit(save))) return;
    // Other pages show the user's own name from these details.
    void this.loginStateProvider.initUserDetailInfo();
    this.saved.emit();
  }
}

import { Component, EventEmitter, Input, type OnInit, Output, booleanAttribute, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { BasicInformationFieldsComponent } from './basic-information-fields.component';
import { BasicInformationForm, basicInformationChecks, fieldsToSend, fillForm } from './basic-information-form';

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
export class BasicInformationEditorComponent implements OnInit {
  private readonly serverApis = inject(HealthRecordServerApis);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  @Input({ required: true }) healthRecordUserId: OwnerId;
  /** Other documents than the identity card will do as well. */
  @Input({ transform: booleanAttribute }) withDocumentTypes = false;
  @Output() readonly saved = new EventEmitter<void>();

  readonly form = new BasicInformationForm();
  /** Without it there is no form: an empty one must not replace what is on file. */
  readonly stored = loaded(() =>
    this.serverApis.getRecMainDetail(this.healthRecordUserId).pipe(tap((detail) => fillForm(this.form, detail ?? {}))),
  );

  ngOnInit(): void {
    void this.stored.refresh();
  }

  async saveForm(): Promise<void> {
    const { form } = this;
    const [name, ...others] = basicInformationChecks(form, this.idCardUtils);
    const idCode = [this.withDocumentTypes || form.idCode, '请输入身份证号'] as const;
    if (!this.formChecks.pass([name, idCode, ...others])) return;
    const fields = fieldsToSend(form, this.stored.value);
    const save = () => this.serverApis.editUserInfo({ userId: this.healthRecordUserId, ...fields });
    if (await this.underLoading(save, { message: '保存中...' })) this.saved.emit();
  }
}

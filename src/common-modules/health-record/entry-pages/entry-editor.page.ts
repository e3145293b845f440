import { Directive } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { UnderLoadingOptions } from '@core/overlays/under-loading';
import { type StoredFields, type StoredForm, storedForm } from '@shared/forms/stored-form';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { Observable } from 'rxjs';
import { RecordPage } from '../record.page';

/** What is sent: the form, whose record it belongs to, and the id of an entry that is there already. */
export type SentEntry<Form> = Form & { id?: Id; newPatientUserId: OwnerId };

/**
 * Creates an entry of a record, or changes the one whose `id` it is opened with. The form is a `storedForm`:
 *
 *     export class DiseaseHistoryUpdatePage extends EntryEditorPage<DiseaseHistoryForm> {
 *       readonly entry = this.entryForm({ diseaseName: '', startDateStr: '' }, (id) => this.server.getDetail(id));
 *
 *       async saveForm() {
 *         if (!this.formChecks.pass([[this.form.diseaseName, '疾病名称未填写！']])) return;
 *         await this.save((disease) => this.server.updateDiseaseHistory(disease), { failure: '保存失败' });
 *       }
 *     }
 *
 * Who may not write can neither fill it in nor save it:
 *
 *     @if (canSave) { <ion-buttons slot="end"><ion-button (click)="saveForm()">保存</ion-button></ion-buttons> }
 *
 *     @if (entry.isReady) { <ion-list class="card" [locked]="!canWrite"> … </ion-list> }
 *     @else { <load-state [of]="entry.stored" text="加载中..." empty="没有数据哦" /> }
 */
@Directive()
export abstract class EntryEditorPage<Form extends object> extends RecordPage<{ id: Id }> {
  protected readonly id = this.params.id;
  abstract readonly entry: StoredForm<Form>;

  get form(): Form {
    return this.entry.form;
  }

  get canSave(): boolean {
    return this.canWrite && this.entry.isReady;
  }

  /** The patient, the family and their doctors all write into a record. */
  protected entryForm(
    begin: Form,
    load: (id: Id) => Observable<StoredFields<Form> | null>,
    unasked?: (form: Form) => unknown,
  ): StoredForm<Form> {
    return storedForm(begin, () => (this.id ? load(this.id) : undefined), { isShared: true, unasked });
  }

  protected save(send: (entry: SentEntry<Form>) => Observable<unknown>, texts?: UnderLoadingOptions): Promise<void> {
    const owned = { id: this.id, newPatientUserId: this.healthRecordUserId };
    return this.entry.save((form) => send({ ...form, ...owned }), texts);
  }
}

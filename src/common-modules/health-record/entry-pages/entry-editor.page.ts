import { Directive, type OnInit } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { closePage } from '@core/navigation/close-page';
import { type UnderLoadingOptions, underLoading } from '@core/overlays/under-loading';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import { loaded } from '@shared/loading/loaded';
import { type Observable, tap } from 'rxjs';
import { RecordPage } from '../record.page';
import { tellEntrySaved } from './entry-saved';

/** What is sent: the form, whose record it belongs to, and the id of an entry that is there already. */
export type SentEntry<Form> = Form & { id?: Id; newPatientUserId: OwnerId };

/**
 * Creates an entry, or changes the one whose `id` it is opened with:
 *
 *     export class DiseaseHistoryUpdatePage extends EntryEditorPage<DiseaseHistoryForm> {
 *       readonly form = { diseaseName: '', startDateStr: '' };
 *
 *       protected load(id: Id) {
 *         return this.server.getDiseaseHistoryDetail(id);
 *       }
 *
 *       async saveForm() {
 *         if (!this.formChecks.pass([[this.form.diseaseName, '疾病名称未填写！']])) return;
 *         await this.save((disease) => this.server.updateDiseaseHistory(disease), { failure: '保存失败' });
 *       }
 *     }
 *
 * There is no form before the stored entry has come, or its blank fields would replace what is on file; and who may not
 * write can neither fill it in nor save it:
 *
 *     @if (canSave) { <ion-buttons slot="end"><ion-button (click)="saveForm()">保存</ion-button></ion-buttons> }
 *
 *     @if (isReady) { <ion-list class="card" [inert]="!canWrite"> … </ion-list> }
 *     @else { <load-state [of]="stored" text="加载中..." empty="没有数据哦" /> }
 */
@Directive()
export abstract class EntryEditorPage<Form extends object> extends RecordPage<{ id: Id }> implements OnInit {
  private readonly underLoading = underLoading();
  private readonly closePage = closePage();
  private readonly tellEntrySaved = tellEntrySaved();

  /** What can be filled in, as it begins. Nothing but these fields is taken from the stored entry. */
  abstract readonly form: Form;
  protected abstract load(id: Id): Observable<{ [Field in keyof Form]?: Form[Field] | null } | null>;

  protected readonly id = this.params.id;
  readonly stored = loaded(() => this.load(this.id!).pipe(tap((entry) => this.fill(entry ?? {}))));

  ngOnInit(): void {
    if (this.id) void this.stored.refresh();
  }

  get isReady(): boolean {
    return !this.id || !!this.stored.value;
  }

  get canSave(): boolean {
    return this.canWrite && this.isReady;
  }

  /** Sends the entry and closes the page, with a result where its opener waits for one. */
  protected async save(
    send: (entry: SentEntry<Form>) => Observable<unknown>,
    texts?: UnderLoadingOptions,
    result?: unknown,
  ): Promise<void> {
    if (!this.isReady) return;
    const entry = { ...this.form, id: this.id, newPatientUserId: this.healthRecordUserId };
    const finish = () => {
      this.tellEntrySaved();
      this.closePage(() => this.appNavCtrl.pop(result));
    };
    await this.underLoading(() => send(entry).pipe(tap(finish)), { message: '保存中...', ...texts });
  }

  private fill(entry: Partial<Record<keyof Form, unknown>>): void {
    const fields = Object.keys(this.form) as (keyof Form)[];
    const stored = fields.filter((field) => (entry[field] ?? null) !== null);
    Object.assign(this.form, Object.fromEntries(stored.map((field) => [field, entry[field]])));
  }
}

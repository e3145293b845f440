import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { type UnderLoading, type UnderLoadingOptions, underLoading } from '@core/overlays/under-loading';
import { type Loaded, loaded } from '@shared/loading/loaded';
import { type Observable, tap } from 'rxjs';

/** What is on file of a form's fields; the rest of the record is not taken over. */
type StoredFields<Form> = { [Field in keyof Form]?: Form[Field] | null };

/**
 * An editor's form: as it begins, or filled with what is on file.
 *
 *     readonly address = storedForm({ name: '', phone: '', isDefault: false }, () =>
 *       this.params.id ? this.server.addressDetail(this.params.id) : undefined,
 *     );
 *
 *     save() {
 *       if (!this.formChecks.pass([[this.address.form.name, '请填写收货人']])) return;
 *       return this.address.save((form) => this.server.saveAddress({ ...form, id: this.params.id }), { success: '已保存' });
 *     }
 *
 * There is no form before the stored record has come, or its blank fields would replace what is on file:
 *
 *     @if (address.isReady) { <ion-list class="card"> <ion-input [(ngModel)]="address.form.name" /> … </ion-list> }
 *     @else { <load-state [of]="address.stored" empty="没有找到地址" /> }
 */
export function storedForm<Form extends object>(
  begin: Form,
  load: () => Observable<StoredFields<Form> | null> | undefined = () => undefined,
): StoredForm<Form> {
  return new StoredForm(begin, load, underLoading(), inject(AppNavController));
}

export class StoredForm<Form extends object> {
  /** What can be filled in. */
  readonly form: Form;
  readonly stored: Loaded<StoredFields<Form>>;
  /** There is nothing on file yet: the form is about something new. */
  private isNew = false;
  private untouched: string;

  constructor(
    begin: Form,
    load: () => Observable<StoredFields<Form> | null> | undefined,
    private readonly underLoading: UnderLoading,
    private readonly appNavCtrl: AppNavController,
  ) {
    this.form = structuredClone(begin);
    this.untouched = JSON.stringify(this.form);
    this.stored = loaded(() => load()!.pipe(tap((record) => this.fill(record ?? {}))));
    // The page's other fields, which the load may need, are set up after this one.
    queueMicrotask(() => {
      this.isNew = !load();
      if (!this.isNew) void this.stored.refresh();
    });
  }

  get isReady(): boolean {
    return this.isNew || !!this.stored.value;
  }

  /** The user has filled in something that is not saved: reason for a question before leaving (`wayBack`). */
  get isChanged(): boolean {
    return this.isReady && JSON.stringify(this.form) !== this.untouched;
  }

  /** Sends the form, closes the page, and answers its opener with what `send` has given. */
  async save(send: (form: Form) => Observable<unknown>, texts?: UnderLoadingOptions): Promise<void> {
    if (!this.isReady) return;
    const saved = await this.underLoading(() => send(this.form), { message: '保存中...', ...texts });
    if (saved !== undefined) this.appNavCtrl.pop(saved);
  }

  private fill(record: StoredFields<Form>): void {
    for (const field of Object.keys(this.form) as (keyof Form)[]) {
      // A field without a value keeps what it begins with.
      this.form[field] = structuredClone(record[field]) ?? this.form[field];
    }
    this.untouched = JSON.stringify(this.form);
  }
}

import { inject } from '@angular/core';
import { orElse } from '@core/http/or-else';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { type UnderLoadingOptions, underLoading } from '@core/overlays/under-loading';
import { type Loaded, loaded } from '@shared/loading/loaded';
import { type Observable, map, tap } from 'rxjs';
import { askBeforeLeaving } from './ask-before-leaving';

/** What is on file of a form's fields; the rest of the record is not taken over. */
export type StoredFields<Form> = { [Field in keyof Form]?: Form[Field] | null };

type Load<Form> = () => Observable<StoredFields<Form> | null> | undefined;

interface StoredFormOptions<Form> {
  /** Of which a step back asks nothing though it may be long: names, numbers, and what was chosen. */
  unasked?(form: Form): unknown;
  /**
   * Others write this record as well, as a doctor changes the dose that a patient has open. It is looked at again before
   * it is overwritten, and the user sees what has changed meanwhile.
   */
  isShared?: true;
}

/** Asked before a record is overwritten that somebody else has changed meanwhile. */
export const changedMeanwhile = {
  message: '您填写期间，这条记录已被修改，您的填写尚未保存。请先查看最新内容，再重新填写。',
  okText: '查看最新内容',
};

/**
 * An editor's form: as it begins, or filled with what is on file.
 *
 *     readonly address = storedForm({ name: '', phone: '', tags: [] as string[] }, () =>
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
 *
 * Where a record may be missing, and then begins with this form, the load gives `{}` in place of null.
 *
 * Nobody loses a long text by a step back: the page asks first, unless it has a `wayBack`.
 */
export function storedForm<Form extends object>(
  begin: Form,
  load: Load<Form> = () => undefined,
  options: StoredFormOptions<Form> = {},
): StoredForm<Form> {
  const stored = new StoredForm(begin, load, options);
  askBeforeLeaving(
    () => stored.form,
    () => [JSON.parse(stored.untouched), options.unasked?.(stored.form)],
  );
  return stored;
}

export class StoredForm<Form extends object> {
  /** What can be filled in. */
  readonly form: Form;
  readonly stored: Loaded<StoredFields<Form>>;
  /** There is nothing on file yet: the form is about something new. */
  private isNew = false;
  /** The form as it was before the user filled in anything. */
  untouched: string;
  /** The form as it was sent last: without an answer, it may be on file. */
  private sent?: string;

  private readonly underLoading = underLoading();
  private readonly alertUtils = inject(AlertUtils);
  private readonly appNavCtrl = inject(AppNavController);

  constructor(
    private readonly begin: Form,
    private readonly load: Load<Form>,
    private readonly options: StoredFormOptions<Form>,
  ) {
    this.form = structuredClone(begin);
    this.untouched = JSON.stringify(this.form);
    let first: ReturnType<Load<Form>>;
    this.stored = loaded(() => {
      const record = first ?? this.load()!;
      first = undefined;
      return record.pipe(tap((fields) => this.fill(fields ?? {})));
    });
    // The page's other fields, which the load may need, are set up after this one.
    queueMicrotask(() => {
      first = this.load();
      this.isNew = !first;
      if (first) void this.stored.refresh();
    });
  }

  get isReady(): boolean {
    return this.isNew || !!this.stored.value;
  }

  /** Sends the form, closes the page, and answers its opener with what `send` has given. */
  async save(send: (form: Form) => Observable<unknown>, texts?: UnderLoadingOptions): Promise<void> {
    const saved = await this.submit(send, texts);
    if (saved) this.appNavCtrl.pop(saved.answer);
  }

  /** Sends the form for an editor that leads on, or is only a part of its page. Without a result it is not saved. */
  async submit<T>(
    send: (form: Form) => Observable<T>,
    options?: UnderLoadingOptions,
  ): Promise<{ answer: T } | undefined> {
    // What is on file already is only set once more.
    const texts = { message: '保存中...', onlySets: !this.isNew, ...options };
    if (!this.isReady || !(await this.isStillOnFile(texts))) return undefined;
    this.sent = JSON.stringify(this.form);
    const saved = await this.underLoading(() => send(this.form).pipe(map((answer) => ({ answer }))), texts);
    if (saved) this.untouched = JSON.stringify(this.form);
    return saved;
  }

  /** Nobody has changed the record since the form took it over. Otherwise the user is led to what is on file now. */
  private async isStillOnFile({ message }: UnderLoadingOptions): Promise<boolean> {
    if (this.isNew || !this.options.isShared) return true;
    const look = () =>
      this.load()!.pipe(
        map((record) => record && JSON.stringify(this.formOf(record))),
        orElse(this.untouched),
      );
    const onFile = await this.underLoading(look, { message, onlyReads: true });
    if (onFile === undefined) return false;
    // It is as the form wanted it where a save has gone through, and only its answer was lost.
    if ([this.untouched, this.sent, JSON.stringify(this.form)].some((form) => form === onFile)) return true;
    if (await this.alertUtils.confirm(changedMeanwhile)) await this.stored.renew();
    return false;
  }

  private fill(record: StoredFields<Form>): void {
    Object.assign(this.form, this.formOf(record));
    this.untouched = JSON.stringify(this.form);
  }

  /** A field without a value is as it begins. */
  private formOf(record: StoredFields<Form>): Form {
    const fields = Object.keys(this.begin) as (keyof Form)[];
    return Object.fromEntries(
      fields.map((field) => [field, structuredClone(record[field] ?? this.begin[field])]),
    ) as Form;
  }
}

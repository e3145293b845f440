/*
 * Gathers a reminder and sends it. On each entry the saved items are dropped and fetched again, so
 * what another page has just added appears on return. The reply also brings the id of the reminder
 * in progress, which is kept in `params` and goes along both to the item pages and into the final
 * send. Removed items are marked locally, and `present` leaves them out wherever the items are
 * counted or passed on.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import calendar from '@icons/calendar-outline.svg';
import clipboard from '@icons/clipboard-outline.svg';
import close from '@icons/close-outline.svg';
import medkit from '@icons/medkit-outline.svg';
import reader from '@icons/reader-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { ArticleListItemComponent } from '@shared/articles/article-list-item.component';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { QuestionBItemComponent } from '../../../../questionnaires/components/question-b-item/question-b-item.component';
import { type RemindItem, type RemindMain, RemindRelationType, remindItem } from '../../reminder';
import { TovrServer } from '../../tovr.server';

/**
 * Composes a reminder for a patient from a text and items of four kinds. Each item's page saves it at once; what the
 * server holds is shown here, and goes out with the text.
 */
@Component({
  selector: 'new-reminder-page',
  imports: [AppSharedModule, ArticleListItemComponent, QuestionBItemComponent],
  templateUrl: './new-reminder.page.html',
  styleUrl: './new-reminder.page.css',
})
export class NewReminderPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  readonly RemindRelationType = RemindRelationType;
  readonly closeIcon = close;
  /**
   * `as const` keeps the page names as literal types, from which `add` derives the pages it
   * accepts.
   */
  readonly entries = [
    { name: '药品', icon: medkit, hue: 'hue-rose', page: 'reminder-medicine' },
    { name: '复诊提醒', icon: calendar, hue: 'hue-blue', page: 'reminder-return-visit' },
    { name: '问卷', icon: clipboard, hue: 'hue-violet', page: 'reminder-questionnaire' },
    { name: '文章', icon: reader, hue: 'hue-amber', page: 'reminder-article' },
  ] as const;

  private readonly opened = this.appNavCtrl.getParams<'group/tovr/new-reminder'>();
  /**
   * A copy, since `take` writes the reminder's id into it. Opened without parameters, this is an
   * empty object, and `ionViewWillEnter` then loads nothing.
   */
  private readonly params = { ...this.opened! };
  readonly items = loaded(() => this.server.getLastFuRemindMain(this.params).pipe(map((main) => this.take(main))));
  /**
   * Marks objects, not ids. A reload builds new items, so old marks no longer apply and the
   * server's list decides again.
   */
  readonly deleted = new WeakSet<RemindItem>();
  /** Missing until the doctor types. */
  content?: string;

  constructor() {
    // Only the text is asked about, as the items are already saved on the server.
    askBeforeLeaving(() => this.content);
  }

  /** Nothing goes out that does not stand here: without the server's latest list, there is none to send. */
  ionViewWillEnter(): void {
    if (!this.opened) return;
    // Forgetting comes first, so that a failed reload cannot leave the old items standing as if
    // they were current.
    this.items.forget();
    void this.items.refresh();
  }

  /** What goes out. */
  private get present(): RemindItem[] {
    return this.items.value?.filter((item) => !this.deleted.has(item)) ?? [];
  }

  /**
   * Besides turning the details into items, this keeps the id that later requests need. With no
   * reminder in progress, null or `exists` false, the id is reset to undefined and the list is
   * empty, so no earlier id lingers.
   */
  private take(main: RemindMain | null): RemindItem[] {
    const { remindMainId, remindDetailList } = main?.exists ? main : {};
    this.params.remindMainId = remindMainId;
    return remindDetailList?.map(remindItem) ?? [];
  }

  /**
   * The article page alone also gets the ids of the articles already present, without the removed
   * ones. For the other pages the spread of `false` adds nothing.
   */
  add(page: (typeof this.entries)[number]['page']): void {
    const articles = this.present.filter(({ kind }) => kind === RemindRelationType.Article);
    const selectedIds = articles.map(({ relationId }) => relationId);
    void this.appNavCtrl.push(`group/tovr/${page}`, {
      ...this.params,
      ...(page === 'reminder-article' && { selectedIds }),
    });
  }

  /**
   * The item is hidden only once the server has deleted it; after a failure it stays in the list
   * and still counts for sending.
   */
  async remove(item: RemindItem): Promise<void> {
    const remove = () => this.server.deleteFuRemindDetail(item.id);
    if (await this.underLoading(remove, { failure: '删除失败', onlySets: true })) this.deleted.add(item);
  }

  async send(): Promise<void> {
    const { content, params } = this;
    // Either part is enough. With no text and two items, both of them removed, `present` is empty
    // and the alert appears instead of a send.
    if (!content && !this.present.length) {
      const message = '请输入提醒内容或者任意选择提醒的事项（药品、复诊提醒、问卷、文章）';
      await this.alertUtils.showAlert({ message });
      return;
    }
    // The items are not in the request itself: the server already holds them, under the
    // `remindMainId` that comes with `params`.
    const send = () => this.server.sendFuRemindMain({ ...params, content });
    if (await this.underLoading(send, { success: '发送成功', failure: '发送失败' })) this.appNavCtrl.pop();
  }
}

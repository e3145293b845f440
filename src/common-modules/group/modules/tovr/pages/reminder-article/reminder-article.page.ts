/*
 * Lists the community's articles and adds the ticked ones to a reminder. The list is reloaded on
 * each entry, while the ticks are kept apart from the rows as a set of ids, so that they outlast a
 * reload. Saving matches the two again and turns each ticked row into an item of the article kind.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type ArticleItem, withCover } from '@shared/articles/article-item';
import { ArticleListItemComponent } from '@shared/articles/article-list-item.component';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { RemindRelationType, type ReminderParams } from '../../reminder';
import { saveItems } from '../../save-items';
import { TovrServer } from '../../tovr.server';

export interface ReminderArticleParams extends ReminderParams {
  /** The articles that are in the reminder. */
  selectedIds?: Id[];
}

/** Adds articles of the community to a reminder. */
@Component({
  selector: 'reminder-article-page',
  imports: [AppSharedModule, ArticleListItemComponent],
  templateUrl: './reminder-article.page.html',
  styleUrl: './reminder-article.page.css',
})
export class ReminderArticlePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly saveItems = saveItems(RemindRelationType.Article);

  private readonly params = this.appNavCtrl.getParams<'group/tovr/reminder-article'>()!;
  /**
   * Ids are compared as text throughout, so 12 and "12" are the same article. Without
   * `selectedIds` the set is empty.
   */
  private readonly selectedIds = new Set(this.params.selectedIds?.map(String));
  /**
   * The request takes no page number, so the first reply is treated as the whole list.
   */
  readonly articles = pagedList(
    () => this.server.myArticleList(this.params.circleId).pipe(map((articles) => articles.map(withCover))),
    { end: 'first page' },
  );
  private readonly tickedIds = new Set<string>();

  ionViewWillEnter(): void {
    void this.articles.refresh();
  }

  isInReminder({ id }: ArticleItem): boolean {
    return this.selectedIds.has(String(id));
  }

  /**
   * Takes the new state instead of flipping the old one, so a repeated call with the same value
   * changes nothing.
   */
  tick({ id }: ArticleItem, isTicked: boolean): void {
    if (isTicked) this.tickedIds.add(String(id));
    else this.tickedIds.delete(String(id));
  }

  async save(): Promise<void> {
    // Goes through the rows, not the set: the items follow the order of the list, and a ticked id
    // whose article is no longer loaded is left out.
    const articles = this.articles.rows.filter(({ id }) => this.tickedIds.has(String(id)));
    if (!articles.length) {
      void this.toastUtils.showToast('请选择需要提醒的文章');
      return;
    }
    // The article's id links the item to it, while the fields for display travel as JSON text
    // beside it.
    const items = articles.map(({ id: relationId, images, readNumber, createTime, title }) => ({
      relationId,
      otherJsonContent: JSON.stringify({ images, readNumber, createTime, title }),
    }));
    await this.saveItems(items);
  }
}

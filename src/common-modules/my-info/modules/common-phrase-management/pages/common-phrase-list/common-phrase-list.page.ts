/*
 * Loads the phrases on each entry, turns their text into markup for display, and lets the doctor
 * delete one or all, or open the editing page. Deleted rows are only marked until the list is
 * loaded again, so the rows and the marks have to be read together.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { spacedToMarkup } from '@shared/text/markup';
import { map } from 'rxjs';
import { type CommonLanguage, CommonLanguageServer } from '../../common-language.server';

const failure = '服务器出错啦~~';

/** The phrases that a doctor keeps for answers and messages. */
@Component({
  selector: 'common-phrase-list-page',
  imports: [AppSharedModule],
  templateUrl: './common-phrase-list.page.html',
})
export class CommonPhraseListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(CommonLanguageServer);
  private readonly underLoading = underLoading();

  readonly phrases = loaded(() =>
    this.serverApis
      .commonLanguageList()
      .pipe(map((list) => list.map((phrase) => ({ ...phrase, htmlContent: spacedToMarkup(phrase.content) })))),
  );
  /**
   * Marks go by object identity, not by id. A reload maps the rows to new objects, so old marks no
   * longer apply and need no clearing.
   */
  readonly deleted = new WeakSet<CommonLanguage>();
  showDeleteBtns = false;

  ionViewWillEnter(): void {
    void this.phrases.refresh();
  }

  toggleDelete(): void {
    this.showDeleteBtns = !this.showDeleteBtns;
    // Leaving the delete mode fetches the list afresh, without the rows that were only marked.
    if (!this.showDeleteBtns) void this.phrases.refresh();
  }

  async deleteCommonLanguage(phrase: CommonLanguage): Promise<void> {
    if (await this.remove([phrase])) this.deleted.add(phrase);
  }

  async deleteAll(): Promise<void> {
    // Rows already marked are skipped, so their ids are not sent a second time.
    const isDone = await this.remove((this.phrases.value ?? []).filter((phrase) => !this.deleted.has(phrase)));
    this.showDeleteBtns = false;
    if (isDone) await this.phrases.renew();
  }

  private remove(phrases: CommonLanguage[]) {
    // Ids 3 and 5 become "3,5", which the server call takes as one value.
    const ids = phrases.map(({ id }) => id).join();
    const texts = { success: '删除成功', failure, onlySets: true };
    return this.underLoading(() => this.serverApis.deleteCommonLanguage(ids), texts);
  }

  /**
   * Spreading undefined gives an empty object, so a call without a phrase opens the page for a new
   * one.
   */
  routeUpdatePage(phrase?: CommonLanguage) {
    return this.appNavCtrl.push('my-info/common-phrase-management/common-phrase-update', { ...phrase });
  }
}

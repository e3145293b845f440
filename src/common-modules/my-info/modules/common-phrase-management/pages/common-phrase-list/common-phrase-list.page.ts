import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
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
  showDeleteBtns = false;

  ionViewWillEnter(): void {
    void this.phrases.refresh();
  }

  toggleDelete(): void {
    this.showDeleteBtns = !this.showDeleteBtns;
  }

  /** All of them without an id. */
  async deleteCommonLanguage(id?: Id): Promise<void> {
    const ids = id ?? (this.phrases.value ?? []).map((phrase) => phrase.id).join();
    const remove = () => this.serverApis.deleteCommonLanguage(ids);
    const deleted = await this.underLoading(remove, { success: '删除成功', failure });
    if (id === undefined) this.showDeleteBtns = false;
    if (deleted) await this.phrases.renew();
  }

  routeUpdatePage(phrase?: CommonLanguage) {
    return this.appNavCtrl.push('my-info/common-phrase-management/common-phrase-update', { ...phrase });
  }
}

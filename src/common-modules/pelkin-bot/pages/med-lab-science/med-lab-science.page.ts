/*
 * Shows what the server knows about one examination, chosen by the id in the navigation
 * parameters. A reply whose detail is missing or empty becomes null, so an empty list never passes
 * for content. The title falls back to a general one when the parameters bring none.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { PelkinInfoListComponent } from '../../components/pelkin-info-list/pelkin-info-list.component';
import { PelkinBotServer } from '../../pelkin-bot.server';

/** What an examination is for, and how to prepare for it. */
@Component({
  selector: 'med-lab-science-page',
  imports: [AppSharedModule, PelkinInfoListComponent],
  templateUrl: './med-lab-science.page.html',
})
export class MedLabSciencePage implements ViewWillEnter {
  readonly server = inject(PelkinBotServer);
  private readonly params = inject(AppNavController).getParams<'pelkin-bot/med-lab-science'>();

  readonly title = this.params?.title || '相关检验';
  readonly sections = loaded(() =>
    this.server
      .getPelkinDetail({ id: this.params!.id, type: 'med_lab_science' })
      .pipe(map((data) => (data?.detail?.length ? data.detail : null))),
  );

  /**
   * The request reads its id through params!, so it may start only when there are parameters.
   */
  ionViewWillEnter(): void {
    if (this.params) void this.sections.refresh();
  }
}

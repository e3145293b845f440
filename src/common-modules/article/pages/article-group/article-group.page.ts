/*
 * Loads the author's communities, ticks those whose ids came with the parameters, and closes with
 * the ids that are ticked in the end. The ticks live in the records that `articleGroups` holds:
 * ArticleGroupComponent changes them, and `submit` reads them.
 */
import { Component, inject } from '@angular/core';
import { GroupServer } from '@common-modules/group/group.server';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { type ArticleGroup, ArticleGroupComponent } from '../../components/article-group/article-group.component';

/** Chooses the communities that are to show an article. */
@Component({
  selector: 'article-group-page',
  imports: [AppSharedModule, ArticleGroupComponent],
  templateUrl: './article-group.page.html',
  styleUrl: './article-group.page.css',
})
export class ArticleGroupPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly groupServer = inject(GroupServer);

  readonly expertCircleIdString = this.appNavCtrl.getParams<'article/article-group'>()?.expertCircleIdString;
  readonly articleGroups = loaded(() =>
    this.groupServer.myCircleList().pipe(
      map(({ data }): ArticleGroup[] => {
        // No former choice gives an empty list, and "" gives one empty text, which matches no id:
        // nothing is ticked in either case.
        const chosen = this.expertCircleIdString?.split(',') ?? [];
        // `split` yields texts, so an id is compared as text: 12 matches "12".
        return [...(data?.ownerCircleList ?? []), ...(data?.expertCircleList ?? [])].map(
          ({ expertCircleId, name }) => ({ expertCircleId, name, checked: chosen.includes(String(expertCircleId)) }),
        );
      }),
    ),
  );

  /** Once: another load would take the ticks away. */
  constructor() {
    void this.articleGroups.refresh();
  }

  /** Answers with the communities' ids, joined by ",": an empty text for none. */
  submit(): void {
    // Needs a loaded list; without one this throws before the page can close.
    const chosen = this.articleGroups.value!.filter(({ checked }) => checked);
    this.appNavCtrl.pop(chosen.map(({ expertCircleId }) => expertCircleId).join());
  }
}

/*
 * Turns the recommendation passed as a page parameter into packages of examinations grouped by
 * category. Nothing is loaded here, and the packages are built once, when the page is created.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { byCategory } from '../../by-category';
import { ResultListItemComponent } from '../../components/result-list-item.component';

/** The examinations that come of the answers, in two packages that a tap opens. */
@Component({
  selector: 'quest-result-page',
  imports: [AppSharedModule, ResultListItemComponent],
  templateUrl: './quest-result.page.html',
  styles: `
    img {
      display: block;
      width: 100%;
    }
    .section-title {
      margin: 0;
    }
  `,
})
export class QuestResultPage {
  /**
   * Undefined where the page was opened without a recommendation; byCategory then returns empty
   * lists, and no package is left.
   */
  private readonly resultList = inject(AppNavController).getParams<'health-questionnaire/quest-result'>()?.obj;

  /**
   * A package without examinations is dropped. Each one carries its own isOpen, so they open
   * independently.
   */
  readonly packages = [
    { name: '基础套餐', items: byCategory(this.resultList?.baseExamination), isOpen: false },
    { name: '精准套餐', items: byCategory(this.resultList?.recommendExamination), isOpen: false },
  ].filter(({ items }) => items.length);
}

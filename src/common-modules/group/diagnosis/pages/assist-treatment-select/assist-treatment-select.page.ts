/*
 * Lists the drugs that the opener passes in and pops the one picked. The page itself stores
 * nothing: AssistTreatmentPage waits for the result and puts it into the way to treat.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import medkitOutline from '@icons/medkit-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { ExplainButtonComponent } from '../../components/explain-button/explain-button.component';
import type { TreatmentDrug } from '../../treatment-step';

/** The drugs of a way to treat, for the doctor to pick one. */
@Component({
  selector: 'assist-treatment-select-page',
  imports: [AppSharedModule, ExplainButtonComponent],
  templateUrl: './assist-treatment-select.page.html',
  styleUrl: './assist-treatment-select.page.css',
})
export class AssistTreatmentSelectPage {
  readonly appNavCtrl = inject(AppNavController);
  private readonly knowledgePages = inject(KnowledgePages);

  readonly icons = { medkitOutline };
  /**
   * Undefined if the page is opened without parameters.
   */
  readonly items = this.appNavCtrl.getParams<'group/assist-treatment-select'>()?.items;

  choose(item: TreatmentDrug): void {
    this.appNavCtrl.pop(item);
  }

  explain({ drugId, drugName }: TreatmentDrug): void {
    // The knowledge pages go by drugId, not by the id that is sent as a choice: for id 2000 with
    // drugId 709, show_id is 709.
    this.knowledgePages.open({ show_id: drugId, show_msg: drugName, type: 'drug' }, 'group/assist-treatment-select');
  }
}

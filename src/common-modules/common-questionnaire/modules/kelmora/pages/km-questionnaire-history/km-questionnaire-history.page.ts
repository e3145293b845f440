/*
 * Lists the screenings already sent, page by page, and opens the chosen one for reading.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { HmModuleType } from '@shared/questionnaires/questionnaire-enums';
import { KelmoraQuestionnaireServer, type Screening } from '../../kelmora-questionnaire.server';

@Component({
  selector: 'km-questionnaire-history-page',
  imports: [AppSharedModule],
  templateUrl: './km-questionnaire-history.page.html',
})
export class KmQuestionnaireHistoryPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(KelmoraQuestionnaireServer);

  /**
   * pagedList supplies the page number and size, which join the fixed programme in the filter.
   */
  readonly screenings = pagedList((page) =>
    this.server.findHmQuestionnaireHistoryOfPage({ hmModuleType: HmModuleType.Kelmora, ...page }),
  );

  constructor() {
    void this.screenings.refresh();
  }

  async open({ id, templateName }: Screening): Promise<void> {
    // The row's id travels as historyId, the name that the route's guard asks for.
    await this.appNavCtrl.push('common-questionnaire/kelmora/km-questionnaire-review', { historyId: id, templateName });
  }
}

import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { PickedAnswer } from '../../../../components/questionnaire-options/questionnaire-options.component';
import { KelmoraQuestionnaireServer } from '../../kelmora-questionnaire.server';

/** What there is to choose from, by the type of the question, as the server calls it. */
const kinds: Record<number, string> = { 12: 'diagnosis', 13: 'tcmDiagnosis', 14: 'ethnicity' };

/** Chooses the answer to a question from a list of the server, for the questionnaires of all programmes. */
@Component({
  selector: 'km-questionnaire-select-page',
  imports: [AppSharedModule],
  templateUrl: './km-questionnaire-select.page.html',
})
export class KmQuestionnaireSelectPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(KelmoraQuestionnaireServer);
  private readonly params = this.appNavCtrl.getParams<'common-questionnaire/kelmora/km-questionnaire-select'>()!;

  readonly pageType = kinds[this.params.selectPageType] ?? '';
  readonly isEthnicity = this.pageType === 'ethnicity';
  customInput = this.params.customInput ?? '';

  readonly items = pagedList(
    (page, name: string) =>
      this.isEthnicity
        ? this.server.findEthnicityList(name)
        : this.server.findDiagnosisCodeOfPage({ type: this.pageType, name, ...page }),
    { query: '', pageSize: 15, end: this.isEthnicity ? 'first page' : 'short page' },
  );

  constructor() {
    void this.items.refresh();
  }

  pick(answer: PickedAnswer): void {
    this.appNavCtrl.pop(answer);
  }
}

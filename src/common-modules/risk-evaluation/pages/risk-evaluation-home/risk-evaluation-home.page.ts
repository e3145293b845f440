/*
 * Lists the questionnaires on offer and leads from a chosen one to the form for age and sex. The
 * list is loaded on entering the page, and the chosen entry's id and name travel on as page
 * parameters.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { RiskEvaluationServer, type RiskQuestionnaire } from '../../risk-evaluation.server';

/** The diseases that there is a questionnaire about. */
@Component({
  selector: 'risk-evaluation-home-page',
  imports: [AppSharedModule],
  templateUrl: './risk-evaluation-home.page.html',
  styleUrl: './risk-evaluation-home.page.css',
})
export class RiskEvaluationHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly riskEvaluationServer = inject(RiskEvaluationServer);

  /**
   * A reply that is null, or has no records, becomes an empty list, so what is loaded is an array
   * in either case.
   */
  readonly questionnaires = loaded(() =>
    this.riskEvaluationServer.getDrQuestionnaireListFromApp().pipe(map((reply) => reply?.records ?? [])),
  );

  /**
   * Asks again at each entry, also on the way back from a questionnaire.
   */
  ionViewWillEnter(): void {
    void this.questionnaires.refresh();
  }

  /**
   * The id is what the next route's guard asks for; the name only goes into titles.
   */
  open({ id: questionnaireId, name: questionnaireName }: RiskQuestionnaire) {
    return this.appNavCtrl.push('risk-evaluation/patient-form', { questionnaireId, questionnaireName });
  }
}

/*
 * Offers questionnaires from the result of the latest assessment. An opener that already has this
 * result can pass it as params, which are handed to `loaded` as given; the server is asked on
 * entry in either case. Choosing an offer leads to the question page, and from there on to the
 * report.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { AssessmentReport, OfferedAssessment } from '@shared/health-plan/assessment';
import { HealthEvaluationListComponent } from '@shared/health-plan/health-evaluation-list.component';
import { ManagementServer } from '@shared/health-plan/management.server';
import { loaded } from '@shared/loading/loaded';

/** The questionnaires that the user can take: the base one, and those that the latest result recommends. */
@Component({
  selector: 'health-evaluation-page',
  imports: [AppSharedModule, HealthEvaluationListComponent],
  templateUrl: './health-evaluation.page.html',
})
export class HealthEvaluationPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly managementServer = inject(ManagementServer);

  private readonly params = this.appNavCtrl.getParams<'health-management/health-evaluation/health-evaluation'>();
  /**
   * Params count as a result only if they carry `depthAssessments`; opened without params, the
   * page starts with nothing given.
   */
  readonly offers = loaded<AssessmentReport>(() => this.managementServer.getAssessmentResult(), {
    given: this.params?.depthAssessments ? this.params : undefined,
  });

  /** After each assessment others may be recommended. */
  ionViewWillEnter(): void {
    void this.offers.refresh();
  }

  /**
   * `isQuestion` makes the question page put the report in its own place after saving. Without it
   * that page would pop with an id, which nobody here waits for. The `assessmentId` matters for
   * type "DEPTH" alone; any other type gets the base questionnaire.
   */
  take({ assessmentId, type }: OfferedAssessment) {
    const params = { assessmentId, type, isQuestion: true };
    return this.appNavCtrl.push('health-management/health-evaluation/health-evaluation-question', params);
  }
}

import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { AssessmentReport, OfferedAssessment } from '@shared/health-plan/assessment';
import type { HmPlan } from '@shared/health-plan/health-plan';
import { ManagementServer } from '@shared/health-plan/management.server';
import { ProgressRingComponent } from '@shared/health-plan/progress-ring.component';
import { loaded } from '@shared/loading/loaded';
import { SlidesComponent } from '@shared/slides/slides.component';
import { map } from 'rxjs';
import { PlanFiguresComponent } from '../../../../components/plan-figures.component';
import { bmiState } from '../../bmi-state';
import { HealthEvaluationServer } from '../../health-evaluation.server';

export interface DetailParams extends AssessmentReport {
  /** Of a record, or of a depth assessment that was just taken. Without one it is the latest report. */
  id?: Id;
}

/** What has come of an assessment, and what to do next: a plan to begin, or more questions. */
@Component({
  selector: 'health-assessment-detail-page',
  imports: [AppSharedModule, PlanFiguresComponent, ProgressRingComponent, SlidesComponent],
  templateUrl: './health-assessment-detail.page.html',
  styleUrl: './health-assessment-detail.page.css',
})
export class HealthAssessmentDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly evaluationServer = inject(HealthEvaluationServer);
  private readonly managementServer = inject(ManagementServer);

  private readonly params =
    this.appNavCtrl.getParams<'health-management/health-evaluation/health-assessment-detail'>() ?? {};
  private id = this.params.id;

  /** The platform gives no score yet: every report has the same. */
  readonly current = 65;
  readonly max = 100;
  readonly bmiState = bmiState;

  readonly report = loaded(() => this.findReport(), {
    given: this.params.assessmentResult ? this.params : undefined,
  });

  ionViewWillEnter(): void {
    void this.report.refresh();
  }

  managePlans() {
    return this.appNavCtrl.push('health-management/health-plan/health-my-plan');
  }

  openPlan({ id }: HmPlan) {
    return this.appNavCtrl.push('health-management/health-plan/health-plan-report', { id, state: 2 });
  }

  /** The report of the questions that were answered takes the place of this one. */
  async take({ assessmentId, type }: OfferedAssessment): Promise<void> {
    const address = 'health-management/health-evaluation/health-evaluation-question';
    const { result } = await this.appNavCtrl.push(address, { assessmentId, type });
    const taken = await result;
    if (!taken) return;
    this.id = taken.id;
    await this.report.renew();
  }

  private findReport() {
    const report =
      this.id === undefined
        ? this.managementServer.getAssessmentResult()
        : this.evaluationServer.getUserAssessmentDetail(this.id);
    return report.pipe(map((found) => (found && isOfAssessment(found) ? found : null)));
  }
}

/** Whoever has taken none gets a report all the same, with what there is to take: that earns no score. */
const isOfAssessment = ({ assessmentResult, age, BMI }: AssessmentReport) => !!(assessmentResult ?? age ?? BMI);

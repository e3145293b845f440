/*
 * Fetches the finished assessments in one request and sorts them into groups under a heading. The
 * list is asked for again on entry, and a tap opens the detail page with the id of the record.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { HealthEvaluationListComponent } from '@shared/health-plan/health-evaluation-list.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { HealthEvaluationServer, type UserAssessmentRecord } from '../../health-evaluation.server';

/**
 * The order here is the order on the page. A record of another type falls into no group and is not
 * shown.
 */
const kinds = [
  { type: 'BASE', heading: '健康评测报告' },
  { type: 'DEPTH', heading: '深度评测报告' },
];

/** The user's reports, by the kind of assessment. */
@Component({
  selector: 'health-assessment-list-page',
  imports: [AppSharedModule, HealthEvaluationListComponent],
  templateUrl: './health-assessment-list.page.html',
})
export class HealthAssessmentListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly evaluationServer = inject(HealthEvaluationServer);

  readonly groups = loaded(() =>
    this.evaluationServer.getUserAssessmentRecord().pipe(map((reply) => byKind(reply?.data ?? []))),
  );

  ionViewWillEnter(): void {
    void this.groups.refresh();
  }

  /**
   * With nothing but the id, the detail page has no report to start from and loads this record by
   * it.
   */
  open({ id }: UserAssessmentRecord) {
    return this.appNavCtrl.push('health-management/health-evaluation/health-assessment-detail', { id });
  }
}

function byKind(records: UserAssessmentRecord[]) {
  const groups = kinds.map(({ type, heading }) => ({
    heading,
    records: records.filter(({ assessmentType }) => assessmentType === type),
  }));
  // Two "DEPTH" records and no "BASE" leave one group of two, without an empty heading. No records
  // at all, or a reply without `data`, give null instead of an empty list.
  const filled = groups.filter((group) => group.records.length);
  return filled.length ? filled : null;
}

/*
 * Turns one reply with three kinds of plans into a list of groups, and opens the report of the one
 * that is tapped. The group carries the state that the report needs, since the item alone does not
 * tell whether it is a run or a plan. The list is asked for again on entry, as a plan may have
 * been begun or given up in between.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HmPlan, HmUserPlan } from '@shared/health-plan/health-plan';
import { HealthEvaluationListComponent } from '@shared/health-plan/health-evaluation-list.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { HealthPlanServer, type MyPlans } from '../../health-plan.server';

interface PlanGroup {
  name: string;
  /** As the report of a plan knows it: 1 running, 2 not begun, 3 over. */
  state: number;
  items: (HmUserPlan | HmPlan)[];
}

/** The plan that the user follows, those before it, and others to begin. */
@Component({
  selector: 'health-my-plan-page',
  imports: [AppSharedModule, HealthEvaluationListComponent],
  templateUrl: './health-my-plan.page.html',
})
export class HealthMyPlanPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly planServer = inject(HealthPlanServer);

  readonly groups = loaded(() => this.planServer.getMyPlans().pipe(map((plans) => groupsOf(plans ?? {}))));

  ionViewWillEnter(): void {
    void this.groups.refresh();
  }

  /**
   * The state decides what the id means: with 2 the report looks up a plan by it, with 1 or 3 a
   * run. Passing the state of another group would send the id to the wrong request.
   */
  open({ id }: HmUserPlan | HmPlan, { state }: PlanGroup) {
    return this.appNavCtrl.push('health-management/health-plan/health-plan-report', { id, state });
  }
}

function groupsOf({ doingUserPlan, pastUserPlans, recommendUserPlans }: MyPlans): PlanGroup[] | null {
  // Groups appear in this order. A current run that comes without its `plan` is left out.
  const groups: PlanGroup[] = [
    { name: '进行中', state: 1, items: doingUserPlan?.plan ? [doingUserPlan] : [] },
    { name: '往期计划', state: 3, items: pastUserPlans ?? [] },
    { name: '推荐计划', state: 2, items: recommendUserPlans ?? [] },
  ];
  // No current run, two past ones and no recommendations leave one group of two. If all three are
  // empty the result is null, not an empty list.
  const filled = groups.filter(({ items }) => items.length);
  return filled.length ? filled : null;
}

import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HmPlan } from '@shared/health-plan/health-plan';
import { HealthCompletionStatusComponent } from '@shared/health-plan/health-completion-status.component';
import { HealthProgressBarComponent } from '@shared/health-plan/health-progress-bar.component';
import { ManagementServer } from '@shared/health-plan/management.server';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { PlanFiguresComponent } from '../../../../components/plan-figures.component';
import { HealthPlanServer, type PlanCompleteDetail } from '../../health-plan.server';

export interface PlanReportParams {
  /** Of a run; of the plan itself where that is not running. */
  id: Id;
  /** 1: the run goes on. 2: the plan is not running. 3: the run is over. */
  state?: number;
}

/** What a plan is about and how far the user has come with it; begins it, or gives it up. */
@Component({
  selector: 'health-plan-report-page',
  imports: [AppSharedModule, HealthCompletionStatusComponent, HealthProgressBarComponent, PlanFiguresComponent],
  templateUrl: './health-plan-report.page.html',
  styles: `
    health-progress-bar-component {
      margin-bottom: var(--gap);
    }
  `,
})
export class HealthPlanReportPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly planServer = inject(HealthPlanServer);
  private readonly managementServer = inject(ManagementServer);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'health-management/health-plan/health-plan-report'>()!;
  readonly isRunning = this.params.state === 1;

  readonly planDetail = loaded(() => this.load());

  ngOnInit(): void {
    void this.planDetail.refresh();
  }

  /** A run of before says how often, even if never; a running one only once there is something to tell. */
  countsEnds({ completeState, finishCount }: PlanCompleteDetail): boolean {
    return completeState === 'FINISH' && (this.params.state === 3 || Number(finishCount) > 0);
  }

  async cancelPlan(): Promise<void> {
    const { id } = this.planDetail.value!.plan;
    if (await this.underLoading(() => this.planServer.cancelPlan(id), { onlySets: true })) this.appNavCtrl.pop();
  }

  /** Takes the place of the plan that goes on, once the user agrees. */
  async startPlan(): Promise<void> {
    const { id, name } = this.planDetail.value!.plan;
    const running = await this.underLoading(() => this.managementServer.getTodayPlanDetail(), { onlyReads: true });
    // Without an answer nobody knows what would be lost.
    if (running === undefined) return;
    const doing = running?.completeState === 'DOING' ? running.userPlan?.plan : undefined;
    // Also after a start without an answer, which has gone through.
    const isSame = String(doing?.id) === String(id);
    const after = isSame ? '重新开始后，会从第1天算起。' : `开始后将会被${name}替换。`;
    const question = { header: '是否开启当前计划', message: `${doing?.name}正在进行中，${after}` };
    if (doing?.name && !(await this.alertUtils.confirm(question))) return;
    if (await this.underLoading(() => this.managementServer.selectPlan(id), { onlySets: true })) this.appNavCtrl.pop();
  }

  showDays() {
    const { plan, run } = this.planDetail.value!;
    const { id: userPlanId, state } = this.params;
    const params = { userPlanId, state, cycle: plan.cycle, planStratTime: run?.userPlan?.startDate ?? '' };
    return this.appNavCtrl.push('health-management/health-plan/health-user-all-plan', params);
  }

  private load() {
    const { id, state } = this.params;
    const detail: Observable<{ plan?: HmPlan; run?: PlanCompleteDetail } | null> =
      state === 2
        ? this.planServer.getTodayPlanDetail({ planId: id, sortNumber: 1 })
        : this.planServer.getPlanCompleteDetail(id).pipe(map((run) => run && { plan: run.userPlan?.plan, run }));
    return detail.pipe(map((found) => (found?.plan ? { plan: found.plan, run: found.run } : null)));
  }
}

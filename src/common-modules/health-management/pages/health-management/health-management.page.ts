/*
 * Loads the user's state on each entry and lets it decide what else is shown: the assessment
 * report unless the state is NONE, and today's cards only for SELECT_PLAN. The promise of that
 * load is kept, because opening a card has to wait for it and then works with the fresh day
 * instead of the card that was tapped. The remaining methods push other pages, some with
 * parameters taken from the loaded report or from the user's role.
 */
import { Component, inject } from '@angular/core';
import { type UserDetailInfo, UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import call from '@icons/call.svg';
import chatbubbles from '@icons/chatbubbles.svg';
import documentText from '@icons/document-text.svg';
import videocam from '@icons/videocam.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HmPlan } from '@shared/health-plan/health-plan';
import { HealthCompletionStatusComponent } from '@shared/health-plan/health-completion-status.component';
import { HealthManagementPlanComponent } from '@shared/health-plan/health-management-plan.component';
import { HealthProgressBarComponent } from '@shared/health-plan/health-progress-bar.component';
import { ManagementServer } from '@shared/health-plan/management.server';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { type PlanDayCard, isDone, planDayCards } from '../../todays-plan';

/** How far the user has come with the own health: evaluated, with a plan, and through today's tasks. */
@Component({
  selector: 'health-management-page',
  imports: [AppSharedModule, HealthCompletionStatusComponent, HealthProgressBarComponent],
  templateUrl: './health-management.page.html',
  styleUrl: './health-management.page.css',
})
export class HealthManagementPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly managementServer = inject(ManagementServer);
  private readonly stateService = inject(StateService);
  private readonly underLoading = underLoading();

  readonly icons = { call, chatbubbles, documentText, videocam };
  readonly isDone = isDone;

  readonly completeState = loaded(() => this.managementServer.getCompleteState().pipe(map((state) => state ?? '')));
  readonly report = loaded(() => this.managementServer.getAssessmentResult());
  /**
   * The cards are worked out once per load and stored beside the detail, so the order on the page
   * and the index handed on by navHealthUserPlan come from the same list. A reply without a detail
   * stays empty instead of becoming a day without cards.
   */
  readonly today = loaded(
    () =>
      this.managementServer
        .getTodayPlanDetail()
        .pipe(map((detail) => detail && { ...detail, cards: planDayCards(detail) })),
    { ofToday: true },
  );

  /** What the latest entry loads. */
  private entry?: Promise<void>;

  /**
   * Ionic keeps a page alive under those pushed on top of it and calls this on the way back too,
   * where ngOnInit would not run again. A task completed on another page therefore shows here on
   * return.
   */
  ionViewWillEnter(): void {
    // Assigned without waiting, so that a tap during the load already finds the promise. A later
    // entry replaces it.
    this.entry = this.load();
  }

  /** Before the first evaluation there is nothing that a plan could follow from. */
  async addPlan(): Promise<void> {
    // Only a truthy result of the popover leads on to the question; closing it without one leaves
    // the user here.
    if (await this.popoverUtils.openPopover(HealthManagementPlanComponent)) await this.navToEvaluationQuestion();
  }

  navToEvaluationQuestion() {
    return this.appNavCtrl.push('health-management/health-evaluation/health-evaluation-question');
  }

  startEvaluation() {
    // Without a loaded report both fields are undefined, and the page is still pushed.
    const { depthAssessments, baseAssessment } = this.report.value ?? {};
    return this.appNavCtrl.push('health-management/health-evaluation/health-evaluation', {
      depthAssessments,
      baseAssessment,
    });
  }

  navEvaluation() {
    return this.appNavCtrl.push('health-management/health-evaluation/health-assessment-detail', this.report.value);
  }

  navHealthMyPlan() {
    return this.appNavCtrl.push('health-management/health-plan/health-my-plan');
  }

  /** Until the entry has loaded, the cards may be those of another plan, or done by now. */
  async navHealthUserPlan({ type }: PlanDayCard): Promise<void> {
    // The entry is set before any tap, since entering the page starts the load. The value is read
    // only after that load has ended, so it is the new day, or nothing if the load has dropped the
    // plan.
    const today = await this.underLoading(() => this.entry!.then(() => this.today.value), { onlyReads: true });
    const { cards: planList = [], userPlan } = today ?? {};
    // Searched by type, because a card's place changes with its completion. With all three to do,
    // the order is sleep, task, recipes; once the task is done it is sleep, recipes, task, so the
    // task moves from index 1 to 2.
    const index = planList.findIndex((card) => card.type === type);
    // The tapped kind may be gone from the new day, or the whole day may be missing, which leaves
    // the list empty. Either way there is nothing to open.
    if (index < 0) return;
    await this.appNavCtrl.push('health-management/health-plan/health-user-plan', { planList, userPlan, index });
  }

  itemSelected({ id }: HmPlan) {
    return this.appNavCtrl.push('health-management/health-plan/health-plan-report', { id, state: 2 });
  }

  callDoctor() {
    return this.appNavCtrl.push('health-management/phone-doctor');
  }

  seeDoctor() {
    // Read at the tap and not when the page is created, so the role is the one that holds now.
    const { roleType } = this.stateService.getState<UserDetailInfo>(userDetailInfoState.stateName);
    return roleType === UserRoleType.Doctor
      ? this.appNavCtrl.push('health-management/video-doctor/doctor-order-main-list', { roleType })
      : this.appNavCtrl.push('health-management/video-doctor/video-patient-introduction');
  }

  private async load(): Promise<void> {
    // Where the state could not be refreshed, the report and the day stay as they were: nothing is
    // dropped on the strength of an old state.
    if (!(await this.completeState.refresh())) return;
    const state = this.completeState.value;
    // The report is refreshed without waiting, so a slow one does not hold up the entry, on which
    // opening a card depends. Only the day is awaited below.
    if (state === 'NONE') this.report.forget();
    else void this.report.refresh();
    // Nothing of a plan that was cancelled may stay.
    if (state === 'SELECT_PLAN') await this.today.refresh();
    else this.today.forget();
  }
}

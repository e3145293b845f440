/*
 * Shows the day's plan as slides, on which the user swaps a meal or task, rates the night and
 * marks cards as done. The cards live in today, which starts from the opener's parameters or from
 * getTodayPlanDetail. A swap fetches them anew, while a completion marks and sorts them on the
 * spot. The rating is held apart from the cards, and qualityOf joins the two, both for the check
 * before a completion and for the request itself.
 */
import { Component, Injector, ViewChild, afterNextRender, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { newDay } from '@core/timing/new-day';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HmUserPlan, PlanSleepCard, SleepQuality } from '@shared/health-plan/health-plan';
import { ManagementServer } from '@shared/health-plan/management.server';
import { loaded } from '@shared/loading/loaded';
import { SlidesComponent } from '@shared/slides/slides.component';
import { map } from 'rxjs';
import { type PlanDayCard, inCardOrder, isDone, isToDo, planDayCards } from '../../../../todays-plan';
import { PlanCompletePopoverComponent } from '../../components/plan-complete-popover.component';
import { UserPlanRecipesComponent } from '../../components/user-plan-recipes.component';
import { HealthPlanServer } from '../../health-plan.server';

export interface Today {
  planList: PlanDayCard[];
  userPlan?: HmUserPlan;
}

const sleepQualities: { state: SleepQuality; label: string }[] = [
  { state: 'BAD', label: '差' },
  { state: 'PASSABLE', label: '尚可' },
  { state: 'GOOD', label: '良好' },
  { state: 'EXCESSIVE', label: '过度' },
];

/** Today's meals, task and sleep, side by side. The opener mostly has them already. */
@Component({
  selector: 'health-user-plan-page',
  imports: [AppSharedModule, SlidesComponent, UserPlanRecipesComponent],
  templateUrl: './health-user-plan.page.html',
  styleUrl: './health-user-plan.page.css',
})
export class HealthUserPlanPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly planServer = inject(HealthPlanServer);
  private readonly managementServer = inject(ManagementServer);
  private readonly injector = inject(Injector);
  private readonly underLoading = underLoading();
  @ViewChild(SlidesComponent) private readonly slides?: SlidesComponent;

  private readonly params = this.appNavCtrl.getParams<'health-management/health-plan/health-user-plan'>();

  /**
   * A day without cards becomes null, not an object with an empty list, which ionViewWillEnter
   * would take for a loaded day and never ask again.
   */
  readonly today = loaded<Today>(
    () =>
      this.managementServer.getTodayPlanDetail().pipe(
        map((detail) => ({ planList: planDayCards(detail ?? {}), userPlan: detail?.userPlan })),
        map((today) => (today.planList.length ? today : null)),
      ),
    {
      given: this.params?.planList && { planList: this.params.planList, userPlan: this.params.userPlan },
      ofToday: true,
    },
  );

  readonly slideOptions = { initialSlide: this.params?.index ?? 0 };
  readonly sleepQualities = sleepQualities;
  /** How the user rates the night. Other meals, which come with all cards anew, take nothing of it away. */
  quality?: SleepQuality;
  readonly isDone = isDone;
  readonly isToDo = isToDo;

  constructor() {
    // A rating belongs to one night. Left in place, it would win over the state of the next day's
    // sleep card.
    newDay().subscribe(() => (this.quality = undefined));
  }

  ionViewWillEnter(): void {
    if (!this.today.value) void this.today.refresh();
  }

  /**
   * Needs a loaded day. No userPlanId goes along, so the calendar asks for the running plan;
   * without a userPlan there is no cycle either, and it shows no days.
   */
  allPlan() {
    const { planList, userPlan } = this.today.value!;
    const params = { planList, cycle: userPlan?.cycle, planStratTime: userPlan?.startDate };
    return this.appNavCtrl.push('health-management/health-plan/health-user-all-plan', params);
  }

  /**
   * The user's own choice wins over what the card brought. An empty state on the card counts as no
   * rating in complete.
   */
  qualityOf({ state }: PlanSleepCard) {
    return this.quality ?? state;
  }

  /** Other meals, or another task. */
  async change({ id, type }: PlanDayCard): Promise<void> {
    // Whatever is not a meal goes to changeTask, so a sleep card must not come here.
    const change = () =>
      type === 'userPlanRecipes' ? this.planServer.changeRecipes(id!) : this.planServer.changeTask(id!);
    if (!(await this.underLoading(change, { onlySets: true }))) return;
    await this.today.renew();
    // The swapped card is looked up by its type in the renewed list, since its position there may
    // differ. If no day is loaded by now, show falls back to the first slide.
    this.show(this.today.value?.planList.findIndex((card) => card.type === type));
  }

  async complete(card: PlanDayCard): Promise<void> {
    if (card.type === 'userPlanSleep' && !this.qualityOf(card)) {
      void this.toastUtils.showToast('您还没有选择睡眠质量哦');
      return;
    }
    if (!(await this.underLoading(() => this.sendCompletion(card), { onlySets: true }))) return;
    // Marked before the sort and the isToDo check below, which work on these same cards without
    // another request.
    card.completeFlag = 1;
    void this.toastUtils.showToast('+5分', 1500, 'bottom');
    const today = this.today.value!;
    today.planList = inCardOrder(today.planList);
    // While something is left to do, the first slide comes forward. After the last card the
    // popover opens, and the page closes only if that returns something truthy.
    if (today.planList.some(isToDo)) this.show(0);
    else if (await this.popoverUtils.openPopover(PlanCompletePopoverComponent, { backdropDismiss: false }))
      this.appNavCtrl.pop();
  }

  /**
   * The cast for sleep rests on complete, which turns back a card without a rating. With state ''
   * and quality GOOD, GOOD is sent.
   */
  private sendCompletion(card: PlanDayCard) {
    switch (card.type) {
      case 'userPlanRecipes':
        return this.planServer.updateRecipesComplete(card.id!);
      case 'userPlanTask':
        return this.planServer.updateTaskComplete(card.id!);
      case 'userPlanSleep':
        return this.planServer.updateSleepComplete(card.id!, this.qualityOf(card) as SleepQuality);
    }
  }

  /** The cards may just have changed their places. */
  private show(position = 0): void {
    // Slides moved before the render would still stand in the old order. The injector is passed
    // because this runs outside an injection context.
    afterNextRender({ read: () => this.slides?.show(position) }, { injector: this.injector });
  }
}

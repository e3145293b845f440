import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText, readDate } from '@shared/dates/date-text';
import { ManagementServer } from '@shared/health-plan/management.server';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { type PlanDay, type PlanDayCard, isDone, planDayCards } from '../../../../todays-plan';
import { HealthPlanServer } from '../../health-plan.server';
import { daysBetween, planDays } from '../../plan-days';

export interface AllPlanParams {
  /** Today's cards, where the opener has them. */
  planList?: PlanDayCard[];
  /** Of a run; of the plan itself where that is not running. Without it, the running one is meant. */
  userPlanId?: Id;
  /** 2: the plan is not running, and would begin today. */
  state?: number;
  cycle?: number;
  /** The first day of a run. */
  planStratTime?: string;
}

/** The days of a plan as a calendar, and what there is to do on the chosen one. */
@Component({
  selector: 'health-user-all-plan-page',
  imports: [AppSharedModule],
  templateUrl: './health-user-all-plan.page.html',
  styleUrl: './health-user-all-plan.page.css',
})
export class HealthUserAllPlanPage implements OnInit {
  private readonly planServer = inject(HealthPlanServer);
  private readonly managementServer = inject(ManagementServer);

  private readonly params =
    inject(AppNavController).getParams<'health-management/health-plan/health-user-all-plan'>() ?? {};
  private readonly isPreview = this.params.state === 2;
  private readonly today = new Date();
  private readonly first = (!this.isPreview && readDate(this.params.planStratTime)) || this.today;

  readonly weekdays = ['日', '一', '二', '三', '四', '五', '六'];
  readonly days = planDays(this.first, this.params.cycle ?? 0);
  /** The first week begins before the plan does. */
  readonly blanks = Array.from({ length: this.first.getDay() });
  /** Today, or the last day of a run that is over. */
  chosen = this.days[Math.min(daysBetween(this.first, this.today), this.days.length - 1)] ?? this.today;

  readonly planList = loaded(() => this.load(), { given: this.params.planList });
  readonly isDone = isDone;

  ngOnInit(): void {
    if (!this.planList.isThere) void this.planList.refresh();
  }

  change_day(day: Date): void {
    this.chosen = day;
    // What there is to do on another day may not stand under this one.
    this.planList.forget();
    void this.planList.refresh();
  }

  private load() {
    const { userPlanId } = this.params;
    const day: Observable<PlanDay | null> = this.isPreview
      ? this.planServer.getTodayPlanDetail({
          planId: userPlanId!,
          sortNumber: daysBetween(this.first, this.chosen) + 1,
        })
      : this.managementServer.getTodayPlanDetail({ userPlanId, dateStr: dateText(this.chosen, 'yyyy-M-dd') });
    return day.pipe(
      map((found) => planDayCards(found ?? {})),
      map((cards) => (cards.length ? cards : null)),
    );
  }
}

import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { reasonOf } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import gift from '@icons/gift.svg';
import star from '@icons/star.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MyPointsInfo } from '../../points';
import { PointsServerApis } from '../../points.server';

/** The head of the points: what the user has, and the days of signing in. */
@Component({
  selector: 'my-points-component',
  imports: [AppSharedModule],
  templateUrl: './my-points.component.html',
  styleUrl: './my-points.component.css',
})
export class MyPointsComponent {
  private readonly server = inject(PointsServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  /** Missing until it has come; changed in place when the user signs in. */
  @Input({ required: true }) summary?: MyPointsInfo;
  /** "兑换记录" */
  @Output() readonly childEvent = new EventEmitter<void>();
  /** "积分明细" */
  @Output() readonly childEvent2 = new EventEmitter<void>();
  /** The answer to a sign-in is missing, or says that another phone was first. */
  @Output() readonly outdated = new EventEmitter<void>();

  readonly icons = { gift, star };
  readonly signCounts = [1, 2, 3, 4, 5, 6, 7];

  get days(): number {
    return Number(this.summary?.signContinueCount ?? 0);
  }

  isLit(day: number): boolean {
    return this.days >= day;
  }

  async signIn(): Promise<void> {
    const { summary, days } = this;
    if (!summary || summary.signInTodayFlag) return;
    const options = { overlay: false, onlySets: true, isMinor: true } as const;
    const reply = await this.underLoading(() => this.server.signIn(), options);
    const { code, msg, points } = reply?.data ?? {};
    if (String(code) === '0') {
      // Another one may have come meanwhile.
      Object.assign(this.summary ?? {}, { signContinueCount: days + 1, signInTodayFlag: true, userPoints: points });
      this.tell(msg);
    } else {
      if (reply) this.tell(reasonOf(reply) ?? msg);
      this.outdated.emit();
    }
  }

  private tell(text?: string | null): void {
    if (text) void this.toastUtils.showToast(text, 3000, 'bottom');
  }
}

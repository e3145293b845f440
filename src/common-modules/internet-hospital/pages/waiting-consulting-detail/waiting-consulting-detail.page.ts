import { Component, type OnDestroy, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { WaitingRemindModalComponent } from '../../components/waiting-remind-modal/waiting-remind-modal.component';
import { isFlag } from '../../gateway-values';
import { carriedOut } from '../../his-answers';
import { HisGatewayServer } from '../../his-gateway.server';
import type { HisQueueRecord } from '../../his-records';

const refreshTime = 60_000;

/** The patient's place in the queue, asked for anew every minute until it is the patient's turn. */
@Component({
  selector: 'waiting-consulting-detail-page',
  imports: [AppSharedModule],
  templateUrl: './waiting-consulting-detail.page.html',
  styleUrl: './waiting-consulting-detail.page.css',
})
export class WaitingConsultingDetailPage implements ViewWillEnter, ViewWillLeave, OnDestroy {
  private readonly modalUtils = inject(ModalUtils);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly params = inject(AppNavController).getParams<'internet-hospital/waiting-consulting-detail'>()!;

  readonly isFlag = isFlag;
  readonly waiting = loaded(() => this.load(), { refused: '获取候诊信息失败', failure: '服务器出错啦' });
  /** The patient's number had not been passed when the page last heard of it. */
  private hasWaited = false;
  private waitingTimer?: ReturnType<typeof setTimeout>;

  /** Without the label that some addresses carry. */
  get address(): string {
    return (this.waiting.value?.ksdz ?? '').replace('看病地点：', '');
  }

  async ionViewWillEnter(): Promise<void> {
    clearTimeout(this.waitingTimer);
    // Set before the answer: one that fails must not be the last, or the patient would miss the call.
    this.waitingTimer = setTimeout(() => void this.ionViewWillEnter(), refreshTime);
    if (!(await this.waiting.refresh())) return;

    const { value } = this.waiting;
    // The hospital may have dropped the patient, and may list them again.
    if (!value) return;
    const { ghbz, dqxh, sxh } = value;
    const isCalled = !!sxh && dqxh === sxh;
    const isPassed = isFlag(ghbz, 1);
    // A doctor who calls quickly is two numbers on by the next look.
    const isMissed = isPassed && this.hasWaited;
    this.hasWaited = !isPassed;
    if (isCalled || isPassed) clearTimeout(this.waitingTimer);
    if (isCalled) void this.modalUtils.openDialog(WaitingRemindModalComponent, { code: dqxh });
    else if (isMissed) void this.modalUtils.openDialog(WaitingRemindModalComponent, { code: sxh, isPassed });
  }

  ionViewWillLeave(): void {
    clearTimeout(this.waitingTimer);
  }

  ngOnDestroy(): void {
    clearTimeout(this.waitingTimer);
  }

  private load(): Observable<HisQueueRecord | null> {
    const { hzxm, patid } = this.params;
    return this.registrationServer.getMzpdpat({ hzxm, patid }).pipe(
      map(carriedOut),
      map((answer) => answer.mzpds?.[0] ?? null),
    );
  }
}

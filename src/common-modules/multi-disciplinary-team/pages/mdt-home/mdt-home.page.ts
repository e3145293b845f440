/*
 * Lets the user launch a consultation only with at least one team. Each entry asks for the number
 * of teams and keeps the outcome in state; launch then reads state and either opens the choice of
 * a patient or says why not.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { MdtServerApis } from '../../mdt.server';

/** Whether the user can launch a consultation, which takes a team. */
enum Readiness {
  /**
   * Kept apart from NoTeam, so that a user whose teams are not yet known is asked to wait and not
   * to set up a team.
   */
  Unknown = 0,
  HasTeam = 1,
  NoTeam = 2,
}

/** The three things there are to do about consultations. */
@Component({
  selector: 'mdt-home-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-home.page.html',
  styleUrl: './mdt-home.page.css',
})
export class MdtHomePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly untilClosed = untilClosed();

  state = Readiness.Unknown;

  async ionViewWillEnter(): Promise<void> {
    const teams = await this.untilClosed(this.mdtServerApis.getMyMdtGroupNum());
    // Number copes with a count sent as text: '2' gives HasTeam, '0' gives NoTeam, and a missing
    // count becomes NaN, which is not above 0 and gives NoTeam as well. Without an answer the
    // former state stands.
    if (teams) this.state = Number(teams.groupNum) > 0 ? Readiness.HasTeam : Readiness.NoTeam;
  }

  async launch(): Promise<void> {
    if (this.state === Readiness.HasTeam) await this.appNavCtrl.push('multi-disciplinary-team/doctor-launch');
    else if (this.state === Readiness.NoTeam) await this.toastUtils.showToast('您还尚未完善多学科工作组，请完善后发起');
    else await this.toastUtils.showToast('正在获取工作组数据，请稍候再试');
  }
}

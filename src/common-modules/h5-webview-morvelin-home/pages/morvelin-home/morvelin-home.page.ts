/*
 * On each entry the page starts three independent requests: the indicators, the main doctor and
 * the diagnosis of the lab values. Each fills its own field, so a slow one does not hold back the
 * others. The indicators may bring a warning, which is shown as an alert, and only the diagnosis
 * puts an overlay over the page, for a limited time. Taps on the tiles are passed to the launcher
 * by their key.
 */
import { Component, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { ChartComponent } from '@shared/charts/chart.component';
import { Launcher } from '@shared/home/launcher';
import { LauncherTilesComponent } from '@shared/home/launcher-tiles.component';
import type { LabDiagnosisResult, MainDoctor } from '@shared/lab-diagnosis/lab-diagnosis';
import { LabDiagnosisComponent } from '@shared/lab-diagnosis/lab-diagnosis.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { morvelinMenu } from '../../morvelin-menu';
import { MorvelinServerApis } from '../../morvelin.server';

/** The longest that the loading overlay covers the page, however long the diagnosis takes. */
const LONGEST_OVERLAY = 5000;

/** The home of the partner's kidney-transplant patients. */
@Component({
  selector: 'morvelin-home-page',
  imports: [AppSharedModule, ChartComponent, LabDiagnosisComponent, LauncherTilesComponent],
  templateUrl: './morvelin-home.page.html',
  styleUrl: './morvelin-home.page.css',
})
export class MorvelinHomePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly morvelinServerApis = inject(MorvelinServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly stateService = inject(StateService);
  private readonly launcher = inject(Launcher);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();

  readonly menu = morvelinMenu;
  readonly provider = settings.partnerHome;

  /**
   * The user is read inside the callback, so that each refresh asks for the account of that
   * moment. The scores are offered under indexList as well; a missing detail still gives an
   * object, with indexList undefined.
   */
  readonly indicators = loaded(
    () => {
      // Another one after a visit to the record, where the user can switch to a relative's account.
      const { userId } = this.stateService.getState(userDetailInfoState.stateName);
      return this.morvelinServerApis
        .getRadarChartDetail(userId)
        .pipe(map((detail) => ({ ...detail, indexList: detail?.indexScoreList })));
    },
    { failure: '' },
  );
  doctorInfo?: MainDoctor | null;
  leboratory?: LabDiagnosisResult | null;

  ionViewWillEnter() {
    void this.initRadarChart();
    void this.myMainDoctorId();
    void this.diagnosisByLeboratory();
  }

  /**
   * The value is looked at only after refresh has answered truthily. Otherwise the warning could
   * be one that an earlier load left behind.
   */
  async initRadarChart(): Promise<void> {
    // The answer to a former entry would warn once more.
    const message = (await this.indicators.refresh()) && this.indicators.value?.warning;
    if (message) await this.alertUtils.showAlert({ header: '提醒', message });
  }

  /**
   * Without a reply the former doctor stays, while a reply whose data is null clears the field.
   */
  async myMainDoctorId(): Promise<void> {
    const reply = await this.untilClosed(this.morvelinServerApis.myMainDoctorId());
    if (reply) this.doctorInfo = reply.data;
  }

  async diagnosisByLeboratory(): Promise<void> {
    // One promise serves both the overlay and the field below, so the request is not sent twice.
    const answer = this.untilClosed(this.morvelinServerApis.diagnosisByLeboratory());
    const longest = new Promise((resolve) => setTimeout(resolve, LONGEST_OVERLAY));
    const texts = { message: '疯狂加载中，请稍后...', onlyReads: true };
    // Not awaited, as the race only decides when the overlay goes. With an answer after 8 seconds,
    // the overlay is gone after 5 and the result is still filled in at 8.
    void this.underLoading(() => Promise.race([answer, longest]), texts);
    const reply = await answer;
    if (reply) this.leboratory = reply.data;
  }

  navigateStart(key: string): Promise<void> {
    return this.launcher.launch(key, [this.menu]);
  }

  dismiss() {
    this.appNavCtrl.pop();
  }
}

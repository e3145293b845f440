/*
 * Shows the health data of the current user and starts their interpretation. Three separate
 * requests supply the record, the body and the measures, and are repeated on each entry together
 * with the user's details. The interpretation goes through askForAssessment() first, whose outcome
 * leads either to the analysis or to the questionnaire.
 */
import { Component, inject } from '@angular/core';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { askForAssessment } from '../../ask-for-assessment';
import { anomalyOf } from '../../components/abnormal-mark/abnormal-mark.component';
import { FooterTabsComponent } from '../../components/footer-tabs/footer-tabs.component';
import { VtqConfirmation } from '../../components/modal-confirm/modal-confirm.component';
import { VtqExaminationItemListComponent } from '../../components/vtq-examination-item-list/vtq-examination-item-list.component';
import { VtqPageType } from '../../examinations';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/**
 * The codes are property names, so a number works as an index as well: 1 and "1" both give 男. Any
 * other code gives undefined, which the Partial makes callers reckon with.
 */
const genders: Partial<Record<string, string>> = { 1: '男', 2: '女', 3: '未知' };

/** What the health house knows of the person whose account is in use. */
@Component({
  selector: 'health-record-page',
  imports: [AppSharedModule, FooterTabsComponent, VtqExaminationItemListComponent],
  templateUrl: './health-record.page.html',
  styleUrls: ['../../components/person.css', '../../components/body.css', './health-record.page.css'],
})
export class VtqHealthRecordPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly stateService = inject(StateService);
  private readonly askForAssessment = askForAssessment();
  readonly genders = genders;

  /**
   * Empty until the first entry, so its fields may be missing.
   */
  user: UserDetailInfo = {};
  readonly record = loaded(() => this.server.getHealthRecord());
  readonly body = loaded(() => this.server.getBody());
  readonly measures = loaded(() => this.server.getUserBodyInfo());

  ionViewWillEnter(): void {
    // Read anew on each entry, since the state may have changed while this page lay below another
    // one.
    this.user = this.stateService.getState(userDetailInfoState.stateName);
    // The loads run side by side and nobody waits for them, so one that is slow does not hold up
    // the others.
    for (const load of [this.record, this.body, this.measures]) void load.refresh();
  }

  /** In the colours of lab values. A level that the app does not know has none. */
  lookOf(level: number | string | null | undefined): string | undefined {
    // An "abnormal" counts only where the level itself is that very word. If anomalyOf() answers
    // "abnormal" to a level of 9, the two differ and the result is undefined; other looks pass
    // unchanged.
    const look = anomalyOf(level);
    return look === 'abnormal' && level !== look ? undefined : look;
  }

  /** The button "一键解读". */
  async analyze(): Promise<void> {
    // It knows which examination is the latest. Where it does not come, the interpretation looks for itself.
    if (!this.record.isThere) await this.record.renew();
    // Any outcome besides Done and Dismissed leaves the user on this page.
    const choice = await this.askForAssessment();
    if (choice === VtqConfirmation.Done) {
      const params = { examMainId: this.record.value?.examMainId, pageType: VtqPageType.Init };
      void this.appNavCtrl.push('quarnel-vtq/analyzing-exam', params);
    } else if (choice === VtqConfirmation.Dismissed) {
      // No list is handed over, so the questionnaire loads its own. The backPage brings the user
      // back here instead of to the home page.
      void this.appNavCtrl.push('quarnel-vtq/health-questionnarie-master/0', { backPage: 'quarnel-vtq/health-record' });
    }
  }

  /**
   * Opened without params, so the answers appear there without canEdit.
   */
  navToAnswers(): void {
    void this.appNavCtrl.push('quarnel-vtq/hq-result-list');
  }
}

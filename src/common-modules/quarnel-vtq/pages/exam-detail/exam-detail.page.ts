/*
 * Lists the values measured in one examination and leads on to their interpretation. The record is
 * loaded on entry by the `examMainId` of the params and then kept for as long as the account stays
 * the same. `presentConfirm` first asks through `askForAssessment`, and the answer decides between
 * the interpretation and the questionnaire.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userHasChanged } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { unitText } from '@shared/components/lab-value/unit-text';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { askForAssessment } from '../../ask-for-assessment';
import { VtqConfirmation } from '../../components/modal-confirm/modal-confirm.component';
import { type VtqExamRecordItem, VtqPageType, valueText } from '../../examinations';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

export interface ExamDetailParams {
  examMainId: Id;
  /** For the interpretation. */
  pageType?: VtqPageType;
  /** The examination has just ended: the way back leads to the home page. */
  hideBackButton?: boolean;
}

/** What was measured in one examination. */
@Component({
  selector: 'exam-detail-page',
  imports: [AppSharedModule],
  templateUrl: './exam-detail.page.html',
})
export class VtqExamDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly askForAssessment = askForAssessment();
  private readonly userHasChanged = userHasChanged();
  /**
   * This page cannot be opened without params: `hideBackButton` is read from them at once, and the
   * record is found by their `examMainId`.
   */
  private readonly params = this.appNavCtrl.getParams<'quarnel-vtq/exam-detail'>()!;
  readonly hideBackButton = this.params.hideBackButton;

  readonly detail = loaded(() => this.server.getExamRecordDetail(this.params.examMainId));

  constructor() {
    if (this.hideBackButton) wayBack(() => this.backToHome());
  }

  /** A record does not change, but the account may. */
  ionViewWillEnter(): void {
    // A failed load is not there either, so entering the page again also serves as another try.
    if (this.userHasChanged() || !this.detail.isThere) void this.detail.refresh();
  }

  /**
   * A value named 体重 gives the label "体重 : ", and its text and unit are joined by one blank.
   * Without a `detailList` the result is an empty list.
   */
  factsOf({ detailList }: VtqExamRecordItem): Facts {
    return (detailList ?? []).map((value) => [
      `${value.vtqExaminationItemDetailName} : `,
      `${valueText(value)} ${unitText(value.vtqExaminationItemDetailUnit)}`,
    ]);
  }

  backToHome(): void {
    this.appNavCtrl.back('quarnel-vtq/quarnel-vtq-home');
  }

  /** The button "查看健康解读". */
  async presentConfirm(): Promise<void> {
    // There is a third outcome besides the two below: with any other choice, as after a failed
    // request, the page stays where it is.
    const choice = await this.askForAssessment();
    if (choice === VtqConfirmation.Done) {
      // The interpretation is that of this very examination, wherever the page was opened from.
      const { examMainId, pageType = VtqPageType.Examination, hideBackButton } = this.params;
      // `hideBackButton` is handed on, so that after an examination that has just ended the
      // interpretation, too, leads back to the home page. No `backPage` is given, which makes home
      // its target.
      void this.appNavCtrl.push('quarnel-vtq/analyzing-exam', { examMainId, pageType, hideBackButton });
    } else if (choice === VtqConfirmation.Dismissed) {
      void this.appNavCtrl.push('quarnel-vtq/health-questionnarie-master/0');
    }
  }
}

/*
 * Shows how one disease out of a handed-over list is treated, in sections loaded from the server.
 * Entering the page loads the sections if they are not there yet, and choosing another disease
 * clears them before asking again. The sections on show also go along when the user gives
 * feedback.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import medkit from '@icons/medkit-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { DiseaseBarComponent } from '../../components/disease-bar/disease-bar.component';
import { type PossibleDisease, QuestionAnswerServer } from '../../question-answer.server';
import { sequenceStart } from '../../sequence';

/** How a possible disease is treated. */
@Component({
  selector: 'question-answer-treatment-page',
  imports: [AppSharedModule, DiseaseBarComponent, KeywordLinkContentDirective],
  templateUrl: './question-answer-treatment.page.html',
})
export class QuestionAnswerTreatmentPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly qaServer = inject(QuestionAnswerServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly params = this.appNavCtrl.getParams<'question-answer/question-answer-treatment'>();
  readonly icon = medkit;

  readonly diseases = this.params?.data ?? [];
  disease?: PossibleDisease = this.diseases[0];
  /**
   * A reply without data raises the message and ends as null; a reply whose `detail` is empty or
   * missing ends as null without a message. `tap` only looks on, so what its callback returns does
   * not change the value.
   */
  readonly sections = loaded(() =>
    this.qaServer.getDiseaseTreatment(this.disease!.tavimo_disease_id).pipe(
      tap((data) => data || void this.toastUtils.showToast('获取不到数据')),
      map((data) => (data?.detail?.length ? data.detail : null)),
    ),
  );

  ionViewWillEnter(): void {
    if (this.disease && !this.sections.isThere) void this.sections.refresh();
  }

  /** Nothing of the former disease may stand below the name of this one. */
  show(disease: PossibleDisease): void {
    this.disease = disease;
    // Clearing comes before the refresh, or the old sections would stand under the new name until
    // the reply arrives, and would remain if it failed.
    this.sections.forget();
    void this.sections.refresh();
  }

  giveFeedback(): void {
    // The value is null or undefined while there are no sections, hence the empty list.
    void this.appNavCtrl.startModule('feedback/feedback-home', { data: this.sections.value ?? [] });
  }

  close(): void {
    // A `closePage` wins; otherwise `backPage` is taken within this feature, so
    // "question-answer-welcome" becomes "question-answer/question-answer-welcome", which is also
    // the default.
    this.appNavCtrl.back(sequenceStart(this.params));
  }
}

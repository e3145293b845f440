/*
 * Shows the lab tests for one disease at a time out of a list that comes with the navigation. The
 * list is read at construction and its first disease is selected; entering the page loads that
 * disease's tests, and selecting another drops them and loads anew. A tapped test opens among the
 * knowledge pages, and closing returns to where the sequence began.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { DiseaseBarComponent } from '../../components/disease-bar/disease-bar.component';
import { type DiseaseLabTest, type PossibleDisease, QuestionAnswerServer } from '../../question-answer.server';
import { sequenceStart } from '../../sequence';

/** The lab tests that tell more about a possible disease. */
@Component({
  selector: 'question-answer-inspection-page',
  imports: [AppSharedModule, DiseaseBarComponent],
  templateUrl: './question-answer-inspection.page.html',
})
export class QuestionAnswerInspectionPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly qaServer = inject(QuestionAnswerServer);
  private readonly params = this.appNavCtrl.getParams<'question-answer/question-answer-inspection'>();

  readonly diseases = this.params?.data ?? [];
  disease?: PossibleDisease = this.diseases[0];
  /**
   * Reads `disease` when the callback runs, not when the field is set up, so a refresh asks for
   * the disease selected at that moment. An empty reply becomes null.
   */
  readonly tests = loaded(() =>
    this.qaServer
      .getMedLabScienceByDiseaseId(this.disease!.tavimo_disease_id)
      .pipe(map((tests) => (tests.length ? tests : null))),
  );

  ionViewWillEnter(): void {
    // Ionic calls this hook again on return from a page opened above this one, and tests that are
    // already there are then kept.
    if (this.disease && !this.tests.isThere) void this.tests.refresh();
  }

  /** Nothing of the former disease may stand below the name of this one. */
  show(disease: PossibleDisease): void {
    // Must come before the refresh, which takes its id from here.
    this.disease = disease;
    this.tests.forget();
    void this.tests.refresh();
  }

  openTest({ id, name }: DiseaseLabTest): void {
    const info = { show_id: id, show_msg: name, type: 'med_lab_science' };
    this.knowledgePages.open(info, 'question-answer/question-answer-inspection');
  }

  close(): void {
    this.appNavCtrl.back(sequenceStart(this.params));
  }
}

/*
 * Maps the addresses of the self-diagnosis to pages that are loaded on first use, and tells the
 * compiler which parameters they are opened with. An address without a page leads to the welcome
 * page, and the question page without a number leads to step 0.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { DiseaseParams, StepParams } from './sequence';

/**
 * An empty path is a prefix of every address, so `pathMatch: 'full'` keeps the first redirect to
 * the bare address. On the second it keeps addresses that already carry a step number from being
 * redirected.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'question-answer-welcome' },
  { path: 'question-answer-home', pathMatch: 'full', redirectTo: 'question-answer-home/0' },
  {
    path: 'question-answer-welcome',
    loadComponent: () =>
      import('./pages/question-answer-welcome/question-answer-welcome.page').then(
        (file) => file.QuestionAnswerWelcomePage,
      ),
  },
  {
    path: 'question-answer-home/:pageSequence',
    loadComponent: () =>
      import('./pages/question-answer-home/question-answer-home.page').then((file) => file.QuestionAnswerHomePage),
  },
  {
    path: 'question-answer-treatment',
    loadComponent: () =>
      import('./pages/question-answer-treatment/question-answer-treatment.page').then(
        (file) => file.QuestionAnswerTreatmentPage,
      ),
  },
  {
    path: 'question-answer-inspection',
    loadComponent: () =>
      import('./pages/question-answer-inspection/question-answer-inspection.page').then(
        (file) => file.QuestionAnswerInspectionPage,
      ),
  },
];

declare module '@core/navigation/page-params' {
  interface PageParams {
    'question-answer/question-answer-home': StepParams;
    /**
     * Covers the numbered steps, such as "question-answer/question-answer-home/1", which the plain
     * key above does not match.
     */
    [page: `question-answer/question-answer-home/${string}`]: StepParams;
    'question-answer/question-answer-treatment': DiseaseParams;
    'question-answer/question-answer-inspection': DiseaseParams;
  }
}

/** The self-diagnosis: question pages, one leading to the next, that end in possible diseases and what to do about them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class QuestionAnswerModule {}

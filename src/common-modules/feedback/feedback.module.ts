/*
 * Sets up the lazily loaded pages for giving feedback and for the thanks afterwards, and declares
 * which parameters the first one takes.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { FeedbackPageParams } from './pages/feedback-home/feedback-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'feedback-home' },
  {
    path: 'feedback-home',
    loadComponent: () => import('./pages/feedback-home/feedback-home.page').then((file) => file.FeedbackHomePage),
  },
  {
    path: 'feedback-success',
    loadComponent: () =>
      import('./pages/feedback-success/feedback-success.page').then((file) => file.FeedbackSuccessPage),
  },
];

/**
 * Merges into the app-wide PageParams, which types what getParams returns for a path.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    /**
     * The bare path redirects to feedback-home, so both take the same parameters.
     */
    feedback: FeedbackPageParams;
    'feedback/feedback-home': FeedbackPageParams;
  }
}

/** What users think of the medical advice that the app has given them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class FeedbackModule {}

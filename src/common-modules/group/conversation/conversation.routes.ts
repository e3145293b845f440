import type { Routes } from '@angular/router';

/** A conversation between a patient and the doctors of a community. */
export const conversationRoutes: Routes = [
  {
    path: 'question-detail',
    loadComponent: () => import('./pages/question-detail/question-detail.page').then((page) => page.QuestionDetailPage),
  },
];

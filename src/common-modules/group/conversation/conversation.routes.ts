/*
 * Maps the question-detail path to its page, which is loaded on demand, and declares the
 * parameters that page takes.
 */
import type { Routes } from '@angular/router';
import { likelyNext } from '@core/navigation/likely-next';
import type { QuestionDetailParams } from './pages/question-detail/question-detail.page';

/** A conversation between a patient and the doctors of a community. */
export const conversationRoutes: Routes = [
  {
    path: 'question-detail',
    data: likelyNext,
    loadComponent: () => import('./pages/question-detail/question-detail.page').then((page) => page.QuestionDetailPage),
  },
];

/**
 * Merges into the shared interface; the key carries the group prefix, the path above does not.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'group/question-detail': QuestionDetailParams;
  }
}

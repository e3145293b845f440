/*
 * Maps the question paths to pages that are imported only when their route is opened, and declares
 * which parameters two of them take.
 */
import type { Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { likelyNext } from '@core/navigation/likely-next';
import { needs } from '@core/navigation/needs';
import type { AskFreeCondition, ViewerRole } from './question';

/** Asking questions, and lists of them. */
export const questionRoutes: Routes = [
  {
    path: 'question-list',
    data: likelyNext,
    loadComponent: () => import('./pages/question-list/question-list.page').then((page) => page.QuestionListPage),
  },
  {
    path: 'submit-question',
    canActivate: [needs('expertCircleId')],
    loadComponent: () => import('./pages/submit-question/submit-question.page').then((page) => page.SubmitQuestionPage),
  },
  {
    path: 'reply-button',
    loadComponent: () => import('./pages/reply-button/reply-button.page').then((page) => page.ReplyButtonPage),
  },
];

/**
 * Merges these keys into the shared `PageParams` interface, which is how
 * `getParams<'group/submit-question'>()` gets its type. This exists for the compiler alone; at run
 * time the route's guard is what names `expertCircleId`.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'group/question-list': { expertCircleId?: Id; viewerRole?: ViewerRole };
    /** With the terms as the opener knows them: `money` is what this question costs. */
    'group/submit-question': AskFreeCondition;
  }
}

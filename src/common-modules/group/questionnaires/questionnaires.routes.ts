/*
 * Maps the paths of the questionnaire pages to components that load when first visited, and tells
 * the navigation's types what these pages take and give back. The imports from the pages are types
 * only and vanish on compilation, so they do not draw the pages into the first bundle. The paths
 * are relative, while the pages are pushed with `group/` in front.
 */
import type { Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { QuestionBDetailParams } from './pages/question-b-detail/question-b-detail.page';
import type { QuestionnaireDetailParams } from './pages/questionnaire-detail/questionnaire-detail.page';
import type { SelectQuestionTagParams } from './pages/select-question-tag/select-question-tag.page';
import type { QuestionnaireTemplate, QuestionnaireTemplateTag } from './questionnaire';

/** Questionnaires: their templates, and those that patients fill in. */
export const questionnaireRoutes: Routes = [
  {
    path: 'questionnaire-detail',
    canActivate: [needs('questionnaireHistoryId')],
    // The page reads its parameters with `!` while it is constructed and would throw without them,
    // so the guard must stay.
    loadComponent: () =>
      import('./pages/questionnaire-detail/questionnaire-detail.page').then((page) => page.QuestionnaireDetailPage),
  },
  {
    path: 'questionnaire-list',
    loadComponent: () =>
      import('./pages/questionnaire-list/questionnaire-list.page').then((page) => page.QuestionnaireListPage),
  },
  {
    path: 'question-b',
    loadComponent: () => import('./pages/question-b/question-b.page').then((page) => page.QuestionBPage),
  },
  {
    path: 'question-b-detail',
    // Needs no guard, as the page itself answers a missing template with a toast and goes back.
    loadComponent: () =>
      import('./pages/question-b-detail/question-b-detail.page').then((page) => page.QuestionBDetailPage),
  },
  {
    path: 'question-b-create',
    loadComponent: () =>
      import('./pages/question-b-create/question-b-create.page').then((page) => page.QuestionBCreatePage),
  },
  {
    path: 'question-b-setting',
    loadComponent: () =>
      import('./pages/question-b-setting/question-b-setting.page').then((page) => page.QuestionBSettingPage),
  },
  {
    path: 'question-b-send',
    loadComponent: () => import('./pages/question-b-send/question-b-send.page').then((page) => page.QuestionBSendPage),
  },
  {
    path: 'select-question-tag',
    // Opens without parameters too: the page then takes `{}` and loads all tags from the server.
    loadComponent: () =>
      import('./pages/select-question-tag/select-question-tag.page').then((page) => page.SelectQuestionTagPage),
  },
];

/**
 * Merges into the interfaces of the navigation module. The keys must match the pushed paths,
 * `group/` included, since getParams looks up its type by them.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'group/questionnaire-detail': QuestionnaireDetailParams;
    'group/question-b-detail': QuestionBDetailParams;
    'group/question-b-create': { params?: QuestionnaireTemplate };
    'group/select-question-tag': SelectQuestionTagParams;
  }

  // What a page hands to `pop`, under the path of the page that closes, not of the one that
  // receives it.
  interface PageAnswers {
    'group/questionnaire-detail': true;
    'group/question-b-send': QuestionnaireTemplate;
    'group/select-question-tag': QuestionnaireTemplateTag[];
  }
}

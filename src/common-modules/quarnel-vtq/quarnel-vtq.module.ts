/*
 * Maps the paths of the health house to its pages and declares which parameters they take. Each
 * page is loaded with a dynamic `import()`, so its code is fetched when its route is first opened.
 * The parameter types are brought in with `import type`, which is erased and so does not pull the
 * pages into this module's own bundle. A route, its `needs` guard and its entry in `PageParams`
 * belong together and have to be changed together.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { VtqQueueType } from './kiosk-queue';
import type { AnalyzingExamParams } from './pages/analyzing-exam/analyzing-exam.page';
import type { ExamDetailParams } from './pages/exam-detail/exam-detail.page';
import type { MasterParams } from './pages/health-questionnarie-master/health-questionnarie-master.page';
import type { HqResultListParams } from './pages/hq-result-list/hq-result-list.page';
import type { ItemDetailParams } from './pages/item-detail/item-detail.page';

/**
 * Paths are relative to where this module is mounted. The first entry needs `pathMatch: 'full'`:
 * an empty path is a prefix of every address, and the redirect would otherwise catch them all.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'quarnel-vtq-home' },
  {
    path: 'quarnel-vtq-home',
    loadComponent: () =>
      import('./pages/quarnel-vtq-home/quarnel-vtq-home.page').then((file) => file.QuarnelVtqHomePage),
  },
  {
    path: 'examination',
    canActivate: [needs('queueType')],
    // `needs` is given the name of a parameter as a plain string, which has to match the key in
    // `PageParams` below by hand.
    loadComponent: () => import('./pages/examination/examination.page').then((file) => file.VtqExaminationPage),
  },
  {
    path: 'vtq-questionnaire',
    canActivate: [needs('templateId')],
    // Only `templateId` is guarded here. `title` and `saveBeforeFlag` are optional in
    // `PageParams`, and the page copes without them.
    loadComponent: () =>
      import('./pages/vtq-questionnaire/vtq-questionnaire.page').then((file) => file.VtqQuestionnairePage),
  },
  {
    path: 'exam-detail',
    canActivate: [needs('examMainId')],
    loadComponent: () => import('./pages/exam-detail/exam-detail.page').then((file) => file.VtqExamDetailPage),
  },
  {
    path: 'exam-list',
    loadComponent: () => import('./pages/exam-list/exam-list.page').then((file) => file.VtqExamListPage),
  },
  {
    path: 'item-detail',
    canActivate: [needs('examItemId')],
    loadComponent: () => import('./pages/item-detail/item-detail.page').then((file) => file.VtqItemDetailPage),
  },
  {
    path: 'analyzing-exam',
    loadComponent: () => import('./pages/analyzing-exam/analyzing-exam.page').then((file) => file.VtqAnalyzingExamPage),
  },
  {
    path: 'health-record',
    loadComponent: () => import('./pages/health-record/health-record.page').then((file) => file.VtqHealthRecordPage),
  },
  {
    path: 'hq-result-list',
    loadComponent: () => import('./pages/hq-result-list/hq-result-list.page').then((file) => file.VtqHqResultListPage),
  },
  {
    path: 'vtq-my',
    loadComponent: () => import('./pages/vtq-my/vtq-my.page').then((file) => file.VtqMyPage),
  },
  {
    path: 'connect-customer-service',
    // The pages are named exports, so `then` has to pick the class out of the loaded file.
    loadComponent: () =>
      import('./pages/connect-customer-service/connect-customer-service.page').then(
        (file) => file.ConnectCustomerServicePage,
      ),
  },
  {
    path: 'account-detail',
    loadComponent: () => import('./pages/account-detail/account-detail.page').then((file) => file.VtqAccountDetailPage),
  },
  {
    path: 'question-list',
    loadComponent: () => import('./pages/question-list/question-list.page').then((file) => file.VtqQuestionListPage),
  },
  {
    path: 'relatives-account-list',
    loadComponent: () =>
      import('./pages/relatives-account-list/relatives-account-list.page').then(
        (file) => file.RelativesAccountListPage,
      ),
  },
  {
    path: 'create-relatives-account',
    loadComponent: () =>
      import('./pages/create-relatives-account/create-relatives-account.page').then(
        (file) => file.CreateRelativesAccountPage,
      ),
  },
  {
    path: 'health-questionnarie-master/:pageSequence',
    // One component serves every `pageSequence`: paths ending in `/1` and `/2` both load it.
    loadComponent: () =>
      import('./pages/health-questionnarie-master/health-questionnarie-master.page').then(
        (file) => file.HealthQuestionnarieMasterPage,
      ),
  },
];

/**
 * Merges into the interface of the navigation module, which gives `getParams` its type for a page
 * name. The questionnaire page, for one, asks with `'quarnel-vtq/vtq-questionnaire'`. The keys
 * carry the prefix `quarnel-vtq/`, which the route paths above leave out.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'quarnel-vtq/examination': { queueType: VtqQueueType };
    'quarnel-vtq/vtq-questionnaire': { templateId: Id; title?: string; saveBeforeFlag?: boolean | null };
    'quarnel-vtq/exam-detail': ExamDetailParams;
    'quarnel-vtq/item-detail': ItemDetailParams;
    'quarnel-vtq/analyzing-exam': AnalyzingExamParams;
    'quarnel-vtq/hq-result-list': HqResultListParams;
    /**
     * A pattern instead of a fixed key, because the last part of the path varies. It covers each
     * name that starts this way.
     */
    [page: `quarnel-vtq/health-questionnarie-master/${string}`]: MasterParams;
  }
}

/**
 * The health house in a client's shopping mall: machines to be examined at, questionnaires, and what they say about the
 * user.
 */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class QuarnelVtqModule {}

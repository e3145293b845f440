/*
 * Maps the paths of the health certificate's pages to components that are loaded on demand, and
 * tells the app's navigation which parameters and answers belong to them. The routes use short
 * paths relative to where the module is mounted, while the type declarations use full paths
 * beginning with common-questionnaire/household-management. Renaming a page therefore means
 * changing its route, its declaration if it has one, and the pushes that lead to it.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { ExaminationHospital } from './household-management.server';

/**
 * The empty path needs pathMatch 'full': an empty prefix matches every URL, so without it the
 * redirect would also catch the pages listed below it.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'household-management-home' },
  {
    path: 'household-management-home',
    // The import runs when the route is first visited, which keeps the page's code out of the
    // bundle that holds these routes.
    loadComponent: () =>
      import('./pages/household-management-home/household-management-home.page').then(
        (file) => file.HouseholdManagementHomePage,
      ),
  },
  {
    path: 'register',
    loadComponent: () => import('./pages/register/register.page').then((file) => file.RegisterPage),
  },
  {
    path: 'hospital-list',
    loadComponent: () =>
      import('./pages/hospital-list/hospital-list.page').then((file) => file.HouseholdHospitalListPage),
  },
  {
    path: 'epidemic-history',
    loadComponent: () =>
      import('./pages/epidemic-history/epidemic-history.page').then((file) => file.EpidemicHistoryPage),
  },
  {
    path: 'health-certificate-home',
    loadComponent: () =>
      import('./pages/health-certificate-home/health-certificate-home.page').then(
        (file) => file.HealthCertificateHomePage,
      ),
  },
  {
    path: 'health-announcement-create',
    loadComponent: () =>
      import('./pages/health-announcement-create/health-announcement-create.page').then(
        (file) => file.HealthAnnouncementCreatePage,
      ),
  },
  {
    path: 'step-three-home',
    loadComponent: () => import('./pages/step-three-home/step-three-home.page').then((file) => file.StepThreeHomePage),
  },
  {
    path: 'step-three-create',
    loadComponent: () =>
      import('./pages/step-three-create/step-three-create.page').then((file) => file.StepThreeCreatePage),
  },
  {
    path: 'health-certificate-questionnaire',
    loadComponent: () =>
      import('./pages/health-certificate-questionnaire/health-certificate-questionnaire.page').then(
        (file) => file.HealthCertificateQuestionnairePage,
      ),
  },
  {
    path: 'household-management-level',
    loadComponent: () =>
      import('./pages/household-management-level/household-management-level.page').then(
        (file) => file.HouseholdManagementLevelPage,
      ),
  },
  {
    path: 'household-management-list',
    canActivate: [needs('levelId')],
    loadComponent: () =>
      import('./pages/household-management-list/household-management-list.page').then(
        (file) => file.HouseholdManagementListPage,
      ),
  },
  {
    path: 'household-management-questionnaire',
    canActivate: [needs('templateId')],
    loadComponent: () =>
      import('./pages/household-management-questionnaire/household-management-questionnaire.page').then(
        (file) => file.HouseholdManagementQuestionnairePage,
      ),
  },
];

/**
 * Merges into the interfaces of the navigation module instead of replacing them, so other modules
 * can add their own pages in the same way. This adds types alone and has no effect at run time.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'common-questionnaire/household-management/household-management-list': { levelId: number; levelName?: string };
    'common-questionnaire/household-management/household-management-questionnaire': {
      /**
       * Both fields are required by the type, but the route's guard names templateId alone.
       */
      templateId: Id;
      templateName: string;
    };
  }

  // The types of what pages give back: a hospital from the list, a boolean from step-three-create.
  interface PageAnswers {
    'common-questionnaire/household-management/hospital-list': { hospital: ExaminationHospital };
    'common-questionnaire/household-management/step-three-create': boolean;
  }
}

/** The way of domestic workers to their health certificate. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HouseholdManagementModule {}

/*
 * Maps the addresses of the plan pages to components that load when first visited, with the user's
 * current plan as the page for the empty path. The interface merged below ties full addresses to
 * the params that the pages read, so paths and keys have to change together.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { PlanReportParams } from './pages/health-plan-report/health-plan-report.page';
import type { AllPlanParams } from './pages/health-user-all-plan/health-user-all-plan.page';
import type { Today } from './pages/health-user-plan/health-user-plan.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-user-plan' },
  {
    path: 'health-user-plan',
    loadComponent: () =>
      import('./pages/health-user-plan/health-user-plan.page').then((file) => file.HealthUserPlanPage),
  },
  {
    path: 'health-user-all-plan',
    loadComponent: () =>
      import('./pages/health-user-all-plan/health-user-all-plan.page').then((file) => file.HealthUserAllPlanPage),
  },
  {
    path: 'health-my-plan',
    loadComponent: () => import('./pages/health-my-plan/health-my-plan.page').then((file) => file.HealthMyPlanPage),
  },
  {
    path: 'health-plan-report',
    canActivate: [needs('id')],
    // The report page reads `id` and `state` from its params with no fallback for missing ones,
    // hence the guard on `id` before it.
    loadComponent: () =>
      import('./pages/health-plan-report/health-plan-report.page').then((file) => file.HealthPlanReportPage),
  },
];

declare module '@core/navigation/page-params' {
  // The page of the current plan can be reached by the redirect, without params, so all of its own
  // are optional. "health-my-plan" has no entry, as it is opened without any.
  interface PageParams {
    'health-management/health-plan/health-user-plan': Partial<Today> & { index?: number };
    'health-management/health-plan/health-user-all-plan': AllPlanParams;
    'health-management/health-plan/health-plan-report': PlanReportParams;
  }
}

/** Plans of some days or weeks, each day with meals, a task and a look at the night's sleep. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthPlanModule {}

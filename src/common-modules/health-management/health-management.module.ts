/*
 * Maps the paths of this area to pages and to further modules, each imported only when its route
 * is first visited. The bare path leads on to the main page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

/**
 * An empty path is a prefix of every URL, so without the full match the redirect would catch the
 * other routes too. Its target has to equal the next path letter for letter.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-mangement' },
  {
    path: 'health-mangement',
    loadComponent: () =>
      import('./pages/health-management/health-management.page').then((file) => file.HealthManagementPage),
  },
  {
    path: 'phone-doctor',
    loadComponent: () => import('./pages/phone-doctor/phone-doctor.page').then((file) => file.PhoneDoctorPage),
  },
  {
    path: 'health-evaluation',
    loadChildren: () =>
      import('./modules/health-evaluation/health-evaluation.module').then((module) => module.HealthEvaluationModule),
  },
  {
    path: 'health-plan',
    loadChildren: () => import('./modules/health-plan/health-plan.module').then((module) => module.HealthPlanModule),
  },
  {
    path: 'video-doctor',
    loadChildren: () => import('./modules/video-doctor/video-doctor.module').then((module) => module.VideoDoctorModule),
  },
];

/** How healthy the user lives, a plan to live healthier, and doctors to ask. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthManagementModule {}

/*
 * Maps the addresses of the statistics pages to code that is fetched only when a route is first
 * opened. The empty path leads to the home page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

/**
 * `pathMatch: 'full'` confines the redirect to the empty address; without it, the empty prefix
 * would match every path.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'hospital-statistics-home' },
  {
    path: 'hospital-statistics-home',
    loadComponent: () =>
      import('./pages/hospital-statistics-home/hospital-statistics-home.page').then(
        (file) => file.HospitalStatisticsHomePage,
      ),
  },
  {
    path: 'patient-statistics',
    loadComponent: () =>
      import('./pages/patient-statistics/patient-statistics.page').then((file) => file.PatientStatisticsPage),
  },
];

/** Keeps the places of the statistics. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HospitalStatisticsModule {}

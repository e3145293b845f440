/*
 * Maps the paths of this area to pages that are each loaded on first visit, with the empty path
 * leading to the authentication form. The three list pages hand a chosen entry back to that form.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

/**
 * `pathMatch: 'full'` is required on the redirect, as an empty path is a prefix of every address
 * and would otherwise match them all.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'doctor-authentication' },
  {
    path: 'doctor-authentication',
    loadComponent: () =>
      import('./pages/doctor-authentication/doctor-authentication.page').then((file) => file.DoctorAuthenticationPage),
  },
  {
    path: 'department-list',
    loadComponent: () => import('./pages/department-list/department-list.page').then((file) => file.DepartmentListPage),
  },
  {
    path: 'hospital-list',
    loadComponent: () => import('./pages/hospital-list/hospital-list.page').then((file) => file.HospitalListPage),
  },
  {
    path: 'position-list',
    loadComponent: () => import('./pages/position-list/position-list.page').then((file) => file.PositionListPage),
  },
];

/**
 * Merges into the navigation's own interface, so that the answers of these pages are typed by
 * their address.
 */
declare module '@core/navigation/page-params' {
  interface PageAnswers {
    'authentication/department-list': { id: number; name: string };
    'authentication/position-list': { id: number; name: string };
    'authentication/hospital-list': { id: number; name: string };
  }
}

/** The verification of doctors, and the choice of a department, a title and a hospital. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class AuthenticationModule {}

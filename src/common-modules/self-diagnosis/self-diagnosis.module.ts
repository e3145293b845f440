import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'self-diagnosis-home' },
  {
    path: 'self-diagnosis-home',
    loadComponent: () =>
      import('./pages/self-diagnosis-home/self-diagnosis-home.page').then((file) => file.SelfDiagnosisHomePage),
  },
  {
    path: 'self-diagnosis-info',
    loadComponent: () =>
      import('./pages/self-diagnosis-info/self-diagnosis-info.page').then((file) => file.SelfDiagnosisInfoPage),
  },
];

/** The diagnosis from the lab values in the user’s own health record, and the hospitals nearby. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SelfDiagnosisModule {}

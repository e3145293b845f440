import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'general-diagnosis' },
  {
    path: 'general-diagnosis',
    loadComponent: () =>
      import('./pages/general-diagnosis/general-diagnosis.page').then((file) => file.GeneralDiagnosisPage),
  },
  {
    path: 'general-diagnosis-info',
    loadComponent: () =>
      import('./pages/general-diagnosis-info/general-diagnosis-info.page').then(
        (file) => file.GeneralDiagnosisInfoPage,
      ),
  },
  {
    path: 'general-diagnosis-drug',
    loadComponent: () =>
      import('./pages/general-diagnosis-drug/general-diagnosis-drug.page').then(
        (file) => file.GeneralDiagnosisDrugPage,
      ),
  },
];

/** A shorter way from a disease over its symptoms to the drugs that match them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class GeneralDiagnosisModule {}

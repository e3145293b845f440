/*
 * Ties the three pages of the general diagnosis to their paths, each loaded only when it is first
 * opened, and types the parameters that they hand to one another.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { MedicationDisease, SymptomChoice } from '@common-modules/self-medication/self-medication.server';

/**
 * The empty path needs the full match: as a prefix it would match every address and redirect the
 * other two paths as well.
 */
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

/**
 * Merges into the shared interface at compile time only. Both parameters are optional, so the
 * receiving pages have to cope without them.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'general-diagnosis/general-diagnosis-info': { item?: MedicationDisease };
    'general-diagnosis/general-diagnosis-drug': { symptomList?: SymptomChoice[] };
  }
}

/** A shorter way from a disease over its symptoms to the drugs that match them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class GeneralDiagnosisModule {}

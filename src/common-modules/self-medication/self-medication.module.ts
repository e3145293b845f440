/*
 * Maps the addresses of the self-medication pages to lazily loaded components and declares which
 * parameters those pages take. The routes are registered as child routes, so their paths are
 * relative to wherever the module is mounted. The parameter types are merged into the shared
 * `PageParams` interface, under keys that carry the `self-medication/` prefix which the paths here
 * lack.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import type { TickedSymptom } from './pages/disease-symptoms/disease-symptoms.page';
import type { MatchedDrug } from './self-medication.server';

/**
 * An empty path is a prefix of every address, so `pathMatch: 'full'` limits the redirect to the
 * bare address of the module.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'self-medication-home' },
  {
    path: 'self-medication-home',
    // The dynamic import keeps the page out of this module's own code until the route is first
    // opened; a static import would undo that.
    loadComponent: () =>
      import('./pages/self-medication-home/self-medication-home.page').then((file) => file.SelfMedicationHomePage),
  },
  {
    path: 'first-main-category',
    loadComponent: () =>
      import('./pages/first-main-category/first-main-category.page').then((file) => file.FirstMainCategoryPage),
  },
  {
    path: 'second-disease-category',
    loadComponent: () =>
      import('./pages/second-disease-category/second-disease-category.page').then(
        (file) => file.SecondDiseaseCategoryPage,
      ),
  },
  {
    path: 'disease-symptoms',
    loadComponent: () =>
      import('./pages/disease-symptoms/disease-symptoms.page').then((file) => file.DiseaseSymptomsPage),
  },
  {
    path: 'medication-list',
    loadComponent: () => import('./pages/medication-list/medication-list.page').then((file) => file.MedicationListPage),
  },
  {
    path: 'local-medication-list',
    loadComponent: () =>
      import('./pages/local-medication-list/local-medication-list.page').then((file) => file.LocalMedicationListPage),
  },
  {
    path: 'medication-detail',
    loadComponent: () =>
      import('./pages/medication-detail/medication-detail.page').then((file) => file.MedicationDetailPage),
  },
];

declare module '@core/navigation/page-params' {
  // An `Id` here may be absent, so the page that reads it has to cope with `undefined`.
  interface PageParams {
    'self-medication/second-disease-category': { diseaseId?: Id; diseaseName?: string };
    'self-medication/disease-symptoms': { diseaseId?: Id; diseaseName?: string };
    'self-medication/medication-list': { symptoms?: TickedSymptom[] };
    'self-medication/local-medication-list': Pick<MatchedDrug, 'drugIds'>;
    'self-medication/medication-detail': { drugId?: Id };
  }
}

/** The way from a disease over its symptoms to the drugs that match them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SelfMedicationModule {}

import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'self-medication-home' },
  {
    path: 'self-medication-home',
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

/** The way from a disease over its symptoms to the drugs that match them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SelfMedicationModule {}

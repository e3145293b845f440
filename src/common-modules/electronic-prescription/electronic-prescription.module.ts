/*
 * Maps the addresses of the prescription pages to their components and types the parameters of two
 * of them. The empty path leads to the home page, and a page's code is fetched when its route is
 * first visited. The module itself holds no state.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import type { Medication } from './medication';

/**
 * The router takes the first route that matches. 'full' keeps the empty path from matching every
 * address as a prefix, so the order of the entries does not matter here.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'electronic-prescription-home' },
  {
    path: 'electronic-prescription-home',
    // The file has to export the class under exactly this name, since `then` picks it out of the
    // loaded module.
    loadComponent: () =>
      import('./pages/electronic-prescription-home/electronic-prescription-home.page').then(
        (file) => file.ElectronicPrescriptionHomePage,
      ),
  },
  {
    path: 'patient-disease-information',
    loadComponent: () =>
      import('./pages/patient-disease-information/patient-disease-information.page').then(
        (file) => file.PatientDiseaseInformationPage,
      ),
  },
  {
    path: 'disease-diagnosis-form',
    loadComponent: () =>
      import('./pages/disease-diagnosis-form/disease-diagnosis-form.page').then(
        (file) => file.DiseaseDiagnosisFormPage,
      ),
  },
  {
    path: 'prescribe-drugs',
    loadComponent: () => import('./pages/prescribe-drugs/prescribe-drugs.page').then((file) => file.PrescribeDrugsPage),
  },
  {
    path: 'prescription-signature',
    loadComponent: () =>
      import('./pages/prescription-signature/prescription-signature.page').then(
        (file) => file.PrescriptionSignaturePage,
      ),
  },
  {
    path: 'add-medication-mode',
    loadComponent: () =>
      import('./pages/add-medication-mode/add-medication-mode.page').then((file) => file.AddMedicationModePage),
  },
  {
    path: 'medication-channel',
    loadComponent: () =>
      import('./pages/medication-channel/medication-channel.page').then((file) => file.MedicationChannelPage),
  },
  {
    path: 'medication-category',
    loadComponent: () =>
      import('./pages/medication-category/medication-category.page').then((file) => file.MedicationCategoryPage),
  },
  {
    path: 'search-medication',
    loadComponent: () =>
      import('./pages/search-medication/search-medication.page').then((file) => file.SearchMedicationPage),
  },
  {
    path: 'medication-list',
    // The class name has a prefix that the path and the file lack, unlike in the other entries.
    loadComponent: () =>
      import('./pages/medication-list/medication-list.page').then((file) => file.PrescriptionMedicationListPage),
  },
];

/**
 * Adds to the existing interface, which works because this file has imports of its own; in a file
 * without any, the block would declare a new module. Both parameters are optional, so each page
 * has to cope with getting none, and the `readonly` list type keeps the receiver from changing it.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'electronic-prescription/patient-disease-information': { patientId?: Id };
    'electronic-prescription/medication-list': { medications?: readonly Medication[] };
  }
}

/** A doctor writes a prescription in four steps. It lives in the phone's memory, and the platform never gets it. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ElectronicPrescriptionModule {}

/*
 * Declares the routes for correcting a lab sheet, and adds their parameters and answers to the
 * shared navigation types. A page's code is loaded only when its route is opened; HospitalListType
 * is imported as a type, so it does not pull that page in early. The provider listed on the module
 * is one instance for these pages, through which the page for basic data hands fresh values to the
 * sheet's page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Hospital } from '@core/doctor/hospital';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import { HealthRecordGlobalProvider } from '@shared/health-record/health-record-global-provider';
import type { ReportUpdateExtras } from '@shared/health-record/ocr-records';
import type { HospitalListType } from './pages/hospital-select/hospital-select.page';

/**
 * The two pages with a guard assert that their parameters exist, so the names given to needs must
 * cover what they read. The parameters of hospital-select are optional, and that page copes
 * without them.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'report-update-home' },
  {
    path: 'report-update-home',
    canActivate: [needs('healthRecordUserId', 'extras')],
    loadComponent: () =>
      import('./pages/report-update-home/report-update-home.page').then((file) => file.OcrReportEditorBase),
  },
  {
    path: 'hospital-select',
    loadComponent: () =>
      import('./pages/hospital-select/hospital-select.page').then((file) => file.ReportUpdateHospitalSelectPage),
  },
  {
    path: 'basic-information-update',
    canActivate: [needs('healthRecordUserId')],
    loadComponent: () =>
      import('./pages/basic-information-update/basic-information-update.page').then(
        (file) => file.ReportUpdateBasicInformationPage,
      ),
  },
];

/**
 * Merged into the navigation's own interface. The keys are the names that the pages pass to
 * getParams and push, so a renamed route has to be renamed here too.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'report-update/report-update-home': { healthRecordUserId: Id; extras: ReportUpdateExtras };
    'report-update/hospital-select': { listType?: HospitalListType; accessType?: string };
    'report-update/basic-information-update': { healthRecordUserId: Id };
  }

  interface PageAnswers {
    'report-update/hospital-select': Hospital;
  }
}

/**
 * Where the user corrects what was read from a photographed lab sheet. What its pages know of the record's owner is
 * forgotten with the next start of the app.
 */
@NgModule({ imports: [RouterModule.forChild(routes)], providers: [HealthRecordGlobalProvider] })
export class ReportUpdateModule {}

/*
 * Maps the paths of the health record to pages and declares what those pages take and give back.
 * Some pages are part of this module, while the larger areas are loaded through `import()`. The
 * routes fall into two groups: those that open without a page state, and those under the last,
 * empty path, which require one. Route paths are relative here, but the keys of the two interfaces
 * begin with 'health-record/', so both places have to be changed together.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { MDTLaunchSubmitData } from '@common-modules/multi-disciplinary-team/mdt-launch';
import type { Id } from '@core/http/server-reply';
import { likelyNext } from '@core/navigation/likely-next';
import { needs } from '@core/navigation/needs';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import { BasicInformationUpdatePage } from './pages/basic-information-update/basic-information-update.page';
import { DataDetailEntrancePage } from './pages/data-detail-entrance/data-detail-entrance.page';
import { DataUpdateEntrancePage } from './pages/data-update-entrance/data-update-entrance.page';
import { DisplayModuleListPage } from './pages/display-module-list/display-module-list.page';
import { HealthRecordOverviewMdtPage } from './pages/health-record-overview-mdt/health-record-overview-mdt.page';
import { HealthRecordOverviewPage } from './pages/health-record-overview/health-record-overview.page';
import {
  type ChosenHospital,
  type HospitalListType,
  HospitalSelectPage,
} from './pages/hospital-select/hospital-select.page';

/**
 * An empty path matches the start of every URL, hence `pathMatch: 'full'` on the redirect: it
 * applies only where nothing follows. Its target lies in the guarded group, so the bare address
 * needs a page state as well.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-record-overview' },
  { path: 'hospital-select', component: HospitalSelectPage },
  {
    path: 'export-health-record',
    // The import stays inside the function so that the area's code is split off and not loaded
    // along with this module.
    loadChildren: () =>
      import('./modules/export-health-record/export-health-record.module').then(
        (module) => module.ExportHealthRecordModule,
      ),
  },
  // Opened without a page state, its pages show what the server gives, and let nobody write.
  {
    path: 'index-report',
    data: likelyNext,
    loadChildren: () => import('./modules/index-report/index-report.module').then((module) => module.IndexReportModule),
  },
  {
    path: 'medical-history',
    loadChildren: () =>
      import('./modules/medical-history/medical-history.module').then((module) => module.MedicalHistoryModule),
  },
  {
    path: 'treatment',
    loadChildren: () => import('./modules/treatment/treatment.module').then((module) => module.TreatmentModule),
  },
  {
    path: '',
    canActivateChild: [needs('healthRecordPageState')],
    children: [
      { path: 'health-record-overview', component: HealthRecordOverviewPage },
      { path: 'health-record-overview-mdt', component: HealthRecordOverviewMdtPage },
      { path: 'data-update-entrance', component: DataUpdateEntrancePage },
      { path: 'data-detail-entrance', component: DataDetailEntrancePage },
      { path: 'basic-information-update', component: BasicInformationUpdatePage },
      { path: 'display-module-list', component: DisplayModuleListPage },
      {
        path: 'cancer',
        // `canActivateChild` on the parent also covers the routes inside a lazily loaded module,
        // so the pages in here require the page state without naming the guard again.
        loadChildren: () => import('./modules/cancer/cancer.module').then((module) => module.CancerModule),
      },
      {
        path: 'unclassified-file',
        loadChildren: () =>
          import('./modules/unclassified-file/unclassified-file.module').then(
            (module) => module.UnclassifiedFileModule,
          ),
      },
      {
        path: 'health-record-lite',
        data: likelyNext,
        loadChildren: () =>
          import('./modules/health-record-lite/health-record-lite.module').then(
            (module) => module.HealthRecordLiteModule,
          ),
      },
    ],
  },
];

/**
 * Merges into the interface that `page-params` declares, adding the pages whose components are
 * routed directly above. The ones from the guarded group are typed `OfRecord`, in step with
 * `needs('healthRecordPageState')`. `hospital-select` stands outside that group and takes only an
 * optional list type. Moving a page into or out of the group calls for changing its type here too.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-record/health-record-overview': OfRecord;
    'health-record/health-record-overview-mdt': OfRecord<{ MDTLaunchSubmitData?: MDTLaunchSubmitData }>;
    'health-record/data-update-entrance': OfRecord;
    'health-record/data-detail-entrance': OfRecord;
    'health-record/basic-information-update': OfRecord;
    'health-record/display-module-list': OfRecord;
    'health-record/hospital-select': { listType?: HospitalListType };
  }

  // What a page hands back to the one that opened it. The `id` of `display-module-list` is
  // optional, so a caller has to cope with an answer that has none.
  interface PageAnswers {
    'health-record/display-module-list': { id?: Id };
    'health-record/hospital-select': ChosenHospital;
  }
}

/** A person's health record. See `RecordPage` for what its pages have in common. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthRecordModule {}

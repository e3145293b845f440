import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { DeepAdviseDetailPage } from './pages/deep-advise-detail/deep-advise-detail.page';
import { MedicalReportDetailPage } from './pages/medical-report-detail/medical-report-detail.page';
import { MedicalReportHomePage } from './pages/medical-report-home/medical-report-home.page';
import { MedicalReportListPage } from './pages/medical-report-list/medical-report-list.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'medical-report-home' },
  { path: 'medical-report-home', component: MedicalReportHomePage },
  { path: 'medical-report-list', component: MedicalReportListPage },
  { path: 'medical-report-detail', component: MedicalReportDetailPage },
  { path: 'deep-advise-detail', component: DeepAdviseDetailPage },
];

/** Reports of physical examinations: one query brings them all, and its pages hand them on. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MedicalReportModule {}

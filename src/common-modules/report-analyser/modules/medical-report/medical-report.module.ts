/*
 * Ties the pages for physical examinations to their paths and declares which parameters each page
 * takes. The data go from the query to the list, from there to one report and on to its detailed
 * advice, as page parameters and not in the URL.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { MedicalReportDeepAdvice, MedicalReportItem } from './medical-report.server';
import { DeepAdviseDetailPage } from './pages/deep-advise-detail/deep-advise-detail.page';
import { MedicalReportDetailPage } from './pages/medical-report-detail/medical-report-detail.page';
import { MedicalReportHomePage } from './pages/medical-report-home/medical-report-home.page';
import { MedicalReportListPage } from './pages/medical-report-list/medical-report-list.page';

/**
 * The redirect needs the full match, because an empty path is otherwise a prefix of every URL.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'medical-report-home' },
  { path: 'medical-report-home', component: MedicalReportHomePage },
  { path: 'medical-report-list', component: MedicalReportListPage },
  { path: 'medical-report-detail', component: MedicalReportDetailPage },
  { path: 'deep-advise-detail', component: DeepAdviseDetailPage },
];

/**
 * Merges these pages into the shared interface, so that getParams and push are typed by page name.
 * The fields are optional, so a page must cope without them.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'medical-report/deep-advise-detail': { advise?: MedicalReportDeepAdvice[] | null };
    'medical-report/medical-report-detail': { reportDetail?: MedicalReportItem };
    'medical-report/medical-report-home': { sfzh?: string; phone?: string };
    'medical-report/medical-report-list': { reportList?: MedicalReportItem[] | null };
  }
}

/** Reports of physical examinations: one query brings them all, and its pages hand them on. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MedicalReportModule {}

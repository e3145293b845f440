/*
 * Maps three paths to the pages about a person's cancer, as child routes of whatever route loads
 * the module. Only the path of the main record has a parameter type declared for it.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import { CancerMainUpdatePage } from './pages/cancer-main-update/cancer-main-update.page';
import { CancerSizeListPage } from './pages/cancer-size-list/cancer-size-list.page';
import { CancerSizeUpdatePage } from './pages/cancer-size-update/cancer-size-update.page';

const routes: Routes = [
  { path: 'cancer-main-update', component: CancerMainUpdatePage },
  { path: 'cancer-size-list', component: CancerSizeListPage },
  { path: 'cancer-size-update', component: CancerSizeUpdatePage },
];

declare module '@core/navigation/page-params' {
  // Merges with the interface in `page-params`, so the key is the full path as a caller writes it,
  // not the short one in `routes`.
  interface PageParams {
    'health-record/cancer/cancer-main-update': OfRecord;
  }
}

/** A person's cancer. No other page leads here yet. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class CancerModule {}

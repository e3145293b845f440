/*
 * Routes a list page and an update page for unclassified files, and sends the bare module path on
 * to the list. It also declares, by full address, the parameters that belong to each page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import { UnclassifiedFileListPage } from './pages/unclassified-file-list/unclassified-file-list.page';
import { UnclassifiedFileUpdatePage } from './pages/unclassified-file-update/unclassified-file-update.page';

/**
 * An empty path is a prefix of every address, so without `full` the redirect would also match
 * addresses meant for the two pages.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'unclassified-file-list' },
  { path: 'unclassified-file-list', component: UnclassifiedFileListPage },
  { path: 'unclassified-file-update', component: UnclassifiedFileUpdatePage },
];

/**
 * Merges into the shared `PageParams`. The keys are full addresses, so they have to follow any
 * change to the paths above.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-record/unclassified-file/unclassified-file-list': OfRecord;
    'health-record/unclassified-file/unclassified-file-update': OfRecord<{ imgSrc?: string }>;
  }
}

/** Pictures of sheets that the record keeps as they are. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class UnclassifiedFileModule {}

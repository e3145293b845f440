import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { UnclassifiedFileListPage } from './pages/unclassified-file-list/unclassified-file-list.page';
import { UnclassifiedFileUpdatePage } from './pages/unclassified-file-update/unclassified-file-update.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'unclassified-file-list' },
  { path: 'unclassified-file-list', component: UnclassifiedFileListPage },
  { path: 'unclassified-file-update', component: UnclassifiedFileUpdatePage },
];

/** Pictures of sheets that the record keeps as they are. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class UnclassifiedFileModule {}

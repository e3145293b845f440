/*
 * Makes the upload list the default page; its component is imported directly and therefore arrives
 * together with this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { UploadListPage } from './pages/upload-list/upload-list.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'upload-list' },
  { path: 'upload-list', component: UploadListPage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class UploadManagementModule {}

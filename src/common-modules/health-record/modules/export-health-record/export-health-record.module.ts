import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { ExportHealthRecordHomePage } from './pages/export-health-record-home/export-health-record-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'export-health-record-home' },
  { path: 'export-health-record-home', component: ExportHealthRecordHomePage },
];

/** Has health records sent by e-mail. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ExportHealthRecordModule {}

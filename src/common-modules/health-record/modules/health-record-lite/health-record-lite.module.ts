import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { HealthRecordLiteHomePage } from './pages/health-record-lite-home/health-record-lite-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-record-lite-home' },
  { path: 'health-record-lite-home', component: HealthRecordLiteHomePage },
];

/** The patient's own record in a short form. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthRecordLiteModule {}

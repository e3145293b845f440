/*
 * Leads the feature's empty path to the choice page; `full` keeps that redirect from matching
 * longer addresses as well.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { SelectOrgHomePage } from './select-org-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'select-org-home' },
  { path: 'select-org-home', component: SelectOrgHomePage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SelectOrgModule {}

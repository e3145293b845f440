/*
 * Leads the module's empty path to its single page, which is loaded along with the module.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { DorvitsaGroupStaticHomePage } from './pages/dorvitsa-group-static-home/dorvitsa-group-static-home.page';

/**
 * Without 'full' the empty path would match as a prefix of any address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'dorvitsa-group-static-home' },
  { path: 'dorvitsa-group-static-home', component: DorvitsaGroupStaticHomePage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class DorvitsaGroupStaticModule {}

/*
 * Sends the module's empty path on to its home page, the only one it has.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { DorvitsaHealthEstimateHomePage } from './pages/dorvitsa-health-estimate-home/dorvitsa-health-estimate-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'dorvitsa-health-estimate-home' },
  { path: 'dorvitsa-health-estimate-home', component: DorvitsaHealthEstimateHomePage },
];

/**
 * `forChild` adds the routes without providing the router a second time.
 */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class DorvitsaHealthEstimateModule {}

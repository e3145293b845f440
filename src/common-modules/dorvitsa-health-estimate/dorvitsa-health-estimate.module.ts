import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { DorvitsaHealthEstimateHomePage } from './pages/dorvitsa-health-estimate-home/dorvitsa-health-estimate-home.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'dorvitsa-health-estimate-home' },
      { path: 'dorvitsa-health-estimate-home', component: DorvitsaHealthEstimateHomePage },
    ]),
  ],
})
export class DorvitsaHealthEstimateModule {}

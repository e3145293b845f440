import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { DorvitsaGroupStaticHomePage } from './pages/dorvitsa-group-static-home/dorvitsa-group-static-home.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'dorvitsa-group-static-home' },
      { path: 'dorvitsa-group-static-home', component: DorvitsaGroupStaticHomePage },
    ]),
  ],
})
export class DorvitsaGroupStaticModule {}

import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SelectOrgHomePage } from './select-org-home.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'select-org-home' },
      { path: 'select-org-home', component: SelectOrgHomePage },
    ]),
  ],
})
export class SelectOrgModule {}

import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CivoranHomeServerApis } from './civoran-home.server';
import { CivoranAppHomePage } from './pages/civoran-app-home/civoran-app-home.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'civoran-app-home' },
      { path: 'civoran-app-home', component: CivoranAppHomePage },
    ]),
  ],
  providers: [CivoranHomeServerApis],
})
export class CivoranAppHomeModule {}

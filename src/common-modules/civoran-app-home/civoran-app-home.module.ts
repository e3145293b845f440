/*
 * Routes the empty path to the home page and provides its server class. The page is imported
 * directly, not lazily, so it arrives together with this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { CivoranHomeServerApis } from './civoran-home.server';
import { CivoranAppHomePage } from './pages/civoran-app-home/civoran-app-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'civoran-app-home' },
  { path: 'civoran-app-home', component: CivoranAppHomePage },
];

@NgModule({
  imports: [RouterModule.forChild(routes)],
  providers: [CivoranHomeServerApis],
})
export class CivoranAppHomeModule {}

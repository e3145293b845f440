/*
 * The bare path leads on to the home page. MorvelinServerApis has to be provided here, as it does
 * not register itself in the root injector.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { MorvelinServerApis } from './morvelin.server';
import { MorvelinHomePage } from './pages/morvelin-home/morvelin-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'h5-webview-morvelin-home-home' },
  { path: 'h5-webview-morvelin-home-home', component: MorvelinHomePage },
];

@NgModule({
  imports: [RouterModule.forChild(routes)],
  providers: [MorvelinServerApis],
})
export class H5WebviewMorvelinHomeModule {}

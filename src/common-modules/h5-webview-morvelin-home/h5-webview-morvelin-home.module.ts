import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MorvelinServerApis } from './morvelin.server';
import { MorvelinHomePage } from './pages/morvelin-home/morvelin-home.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'h5-webview-morvelin-home-home' },
      { path: 'h5-webview-morvelin-home-home', component: MorvelinHomePage },
    ]),
  ],
  providers: [MorvelinServerApis],
})
export class H5WebviewMorvelinHomeModule {}

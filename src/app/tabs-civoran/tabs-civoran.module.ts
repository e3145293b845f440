import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { tabRoutes } from '../feature.routes';
import { TabsCivoranPage } from './tabs-civoran.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'tabs' },
      {
        path: 'tabs',
        component: TabsCivoranPage,
        children: [
          { path: '', pathMatch: 'full', redirectTo: 'civoran-app-home' },
          ...tabRoutes('civoran-app-home', 'group', 'my-info'),
        ],
      },
    ]),
  ],
})
export class TabsCivoranPageModule {}

import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { placeholderRoutes } from '../placeholder/placeholder.routes';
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
          { path: 'civoran-app-home', children: placeholderRoutes },
          { path: 'group', children: placeholderRoutes },
          { path: 'my-info', children: placeholderRoutes },
        ],
      },
    ]),
  ],
})
export class TabsCivoranPageModule {}

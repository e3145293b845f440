import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { tabRoutes } from '../feature.routes';
import { TabsPage } from './tabs.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'tabs' },
      {
        path: 'tabs',
        component: TabsPage,
        children: [
          { path: '', pathMatch: 'full', redirectTo: 'zelkorin-wechat-home' },
          ...tabRoutes('zelkorin-wechat-home', 'group', 'my-info'),
        ],
      },
    ]),
  ],
})
export class TabsPageModule {}

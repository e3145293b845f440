import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { tabRoutes } from '../feature.routes';
import { TabsPage } from './tabs.page';

/** Mounted at "tabs", so that "tabs/group/group-home" is the community home inside this shell. */
@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: '',
        component: TabsPage,
        children: [
          { path: '', pathMatch: 'full', redirectTo: '/tabs/zelkorin-app-home' },
          ...tabRoutes('zelkorin-app-home', 'group', 'my-info'),
        ],
      },
    ]),
  ],
})
export class TabsPageModule {}

import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { tabRoutes } from '../feature.routes';
import { TabsPage } from './tabs.page';

const routes: Routes = [
  {
    path: '',
    component: TabsPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: '/tabs/zelkorin-app-home' },
      ...tabRoutes('zelkorin-app-home', 'group', 'my-info'),
    ],
  },
];

/** Mounted at "tabs", so that "tabs/group/group-home" is the community home inside this shell. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TabsPageModule {}

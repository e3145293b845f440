/*
 * Two relative redirects take an empty address to "tabs" and on to "zelkorin-wechat-home", which
 * shows inside the shell beside the other children from `tabRoutes`.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { tabRoutes } from '../feature.routes';
import { TabsPage } from './tabs.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'tabs' },
  {
    path: 'tabs',
    component: TabsPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'zelkorin-wechat-home' },
      ...tabRoutes('zelkorin-wechat-home', 'group', 'my-info'),
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TabsPageModule {}

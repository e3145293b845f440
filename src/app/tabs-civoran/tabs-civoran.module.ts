/*
 * An empty address passes through two redirects, to "tabs" and then to "civoran-app-home", which
 * shows inside the shell.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { tabRoutes } from '../feature.routes';
import { TabsCivoranPage } from './tabs-civoran.page';

/**
 * Both redirects need `pathMatch: 'full'`, as an empty path is a prefix of every address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'tabs' },
  {
    path: 'tabs',
    component: TabsCivoranPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'civoran-app-home' },
      ...tabRoutes('civoran-app-home', 'group', 'my-info'),
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TabsCivoranPageModule {}

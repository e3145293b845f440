import type { Routes } from '@angular/router';
import { featureRoutes } from './feature.routes';

/** The top-level addresses: the tab shells with what leads to them, and the features. */
export const appRoutes: Routes = [
  {
    path: 'tabs-civoran',
    loadChildren: () => import('./tabs-civoran/tabs-civoran.module').then((module) => module.TabsCivoranPageModule),
  },
  {
    path: 'tabs',
    loadChildren: () => import('./tabs/tabs.module').then((module) => module.TabsPageModule),
  },
  {
    path: 'tabs-wechat',
    loadChildren: () => import('./tabs-wechat/tabs.module').then((module) => module.TabsPageModule),
  },
  {
    path: 'select-org',
    loadChildren: () => import('./select-org/select-org.module').then((module) => module.SelectOrgModule),
  },
  {
    path: 'iframe-container',
    loadComponent: () => import('./iframe-container/iframe-container.page').then((page) => page.IframeContainerPage),
  },
  ...featureRoutes,
];

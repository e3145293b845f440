import type { Routes } from '@angular/router';
import { featureRoutes } from './feature.routes';
import { TabsCivoranPageModule } from './tabs-civoran/tabs-civoran.module';

/** The top-level addresses: the tab shells with what leads to them, and the features. */
export const appRoutes: Routes = [
  // The app opens it at every start, so its code comes with the first file.
  { path: 'tabs-civoran', loadChildren: () => TabsCivoranPageModule },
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

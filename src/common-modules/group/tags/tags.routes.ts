import type { Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';

/** The tags that doctors give their patients. */
export const tagRoutes: Routes = [
  {
    path: 'setting-tag-list',
    canActivate: [needs('patientUserId')],
    loadComponent: () =>
      import('./pages/setting-tag-list/setting-tag-list.page').then((page) => page.SettingTagListPage),
  },
  {
    path: 'tag-select-list',
    canActivate: [needs('items')],
    loadComponent: () => import('./pages/tag-select-list/tag-select-list.page').then((page) => page.TagSelectListPage),
  },
];

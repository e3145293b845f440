import type { Routes } from '@angular/router';

/** The tags that doctors give their patients. */
export const tagRoutes: Routes = [
  {
    path: 'setting-tag-list',
    loadComponent: () =>
      import('./pages/setting-tag-list/setting-tag-list.page').then((page) => page.SettingTagListPage),
  },
  {
    path: 'tag-select-list',
    loadComponent: () => import('./pages/tag-select-list/tag-select-list.page').then((page) => page.TagSelectListPage),
  },
];

/*
 * Two pages are declared here, each loaded only when it is first visited and guarded by needs with
 * the one parameter that its entry in PageParams requires.
 */
import type { Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { PatientTag, TagNode } from './tag';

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

/**
 * Merged into the shared interfaces, so the keys carry the "group/" prefix that the paths above
 * lack. Guard and types must be changed together.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'group/setting-tag-list': { patientUserId: Id; patientTaglist?: PatientTag[] | null };
    'group/tag-select-list': { items: TagNode[]; title?: string };
  }

  interface PageAnswers {
    'group/tag-select-list': TagNode[];
  }
}

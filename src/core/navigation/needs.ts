import { inject, untracked } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppNavController } from './app-nav-controller';
import { type NavigationEntry, answerOpener } from './history-stack';

/**
 * For the route of a page that can do nothing without certain parameters:
 *
 *     { path: 'report-detail', component: ReportDetailPage, canActivate: [needs('id')] },
 *
 * Where its opener has not passed them, the user is told and stays where they are, and no request goes out about
 * "undefined".
 */
export function needs(...names: string[]): CanActivateFn {
  return (_route, { url }) => {
    const { entries } = inject(AppNavController).historyStack;
    const navigation = untracked(inject(Router).currentNavigation);
    // A swipe back names no entry, but leads to an address that only one of them has.
    const entry = (navigation?.extras.info as NavigationEntry) ?? entries.find(({ address }) => address === url);
    const params = entry?.state?.params as Record<string, unknown> | undefined;
    if (names.every((name) => (params?.[name] ?? '') !== '')) return true;

    console.warn(`${url}: opened without one of`, names);
    void inject(ToastUtils).showToast('页面打开失败，请返回重试');
    answerOpener(entry);
    return false;
  };
}

/*
 * Wires up the routes of the help centre and declares which parameters its pages take. Each page
 * is loaded when its route is first opened, and the bare path leads to the home page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { HelpTopic } from './help-topic';
import type { HelpListParams } from './pages/help-list/help-list.page';

/**
 * An empty path is a prefix of every URL, so the redirect needs `pathMatch: 'full'` to leave the
 * other routes alone.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'help-center-home' },
  {
    path: 'help-center-home',
    loadComponent: () =>
      import('./pages/help-center-home/help-center-home.page').then((file) => file.HelpCenterHomePage),
  },
  {
    path: 'help-list',
    loadComponent: () => import('./pages/help-list/help-list.page').then((file) => file.HelpListPage),
  },
  {
    path: 'app-help-introduction',
    loadComponent: () =>
      import('./pages/app-help-introduction/app-help-introduction.page').then((file) => file.AppHelpIntroductionPage),
  },
  {
    path: 'wechat-help-introduction',
    loadComponent: () =>
      import('./pages/wechat-help-introduction/wechat-help-introduction.page').then(
        (file) => file.WechatHelpIntroductionPage,
      ),
  },
];

/**
 * This merges into the interface of the navigation module at compile time. The keys are the paths
 * given to `push`, with the help-center prefix, so a renamed route has to be renamed here too.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'help-center/app-help-introduction': Partial<HelpTopic>;
    'help-center/wechat-help-introduction': Partial<HelpTopic>;
    'help-center/help-list': HelpListParams;
  }
}

/** How the app is used, by topics. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HelpCenterModule {}

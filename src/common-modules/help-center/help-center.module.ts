import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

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

/** How the app is used, by topics. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HelpCenterModule {}

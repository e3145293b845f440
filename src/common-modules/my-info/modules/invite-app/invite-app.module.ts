/*
 * Routes the inviter's page, which is the entry, and the page that an invitation link opens, each
 * loaded lazily.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { AppInvitation } from './invite-relation.server';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'invite-app-home' },
  {
    path: 'invite-app-home',
    loadComponent: () => import('./pages/invite-app-home/invite-app-home.page').then((file) => file.InviteAppHomePage),
  },
  {
    path: 'wechat-share',
    loadComponent: () => import('./pages/wechat-share/wechat-share.page').then((file) => file.WechatSharePage),
  },
];

/**
 * Partial, because a link may lack fields and the phone number is unknown until the visitor types
 * it. The receiving page must therefore cope with any gap.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'my-info/invite-app/wechat-share': Partial<AppInvitation>;
  }
}

/** Invites others to the app, and receives those who follow the invitation. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InviteAppModule {}

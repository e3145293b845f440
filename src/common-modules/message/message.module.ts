/*
 * Leads the message area to its home page, whose code is loaded when the route is first opened.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'message-home' },
  {
    path: 'message-home',
    loadComponent: () => import('./pages/message-home/message-home.page').then((file) => file.MessageHomePage),
  },
];

/**
 * Merges into the shared interface; the page reads its parameters under this same key.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'message/message-home': { roleType?: string };
  }
}

/** What the platform has told the user. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MessageModule {}

/*
 * Ties the bot's addresses to its pages and tells the type checker which parameters each page is
 * opened with. The empty address leads to the chat, and the code of a page is fetched when its
 * route is first opened. The parameters travel beside the address, not in it, so the route table
 * and the `PageParams` entries have to be kept in step by hand.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { DrugPrice, PelkinDetailParams } from './pelkin-bot.server';

/** The id in an address gives every open entry a page of its own; what the page shows comes with its parameters. */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'pelkin-bot-home' },
  {
    path: 'baidu-map',
    // The dynamic import keeps the page out of the module's own bundle, and `then` picks the
    // component class from the exports of the loaded file.
    loadComponent: () => import('./pages/baidu-map/baidu-map.page').then((file) => file.BaiduMapPage),
  },
  {
    path: 'drug-info/:showId',
    loadComponent: () => import('./pages/drug-info/drug-info.page').then((file) => file.DrugInfoPage),
  },
  {
    path: 'drug-price-list',
    loadComponent: () => import('./pages/drug-price-list/drug-price-list.page').then((file) => file.DrugPriceListPage),
  },
  {
    path: 'pelkin-bot-home',
    loadComponent: () => import('./pages/pelkin-bot-home/pelkin-bot-home.page').then((file) => file.PelkinBotHomePage),
  },
  {
    path: 'pelkin-crisis-info/:showId',
    loadComponent: () =>
      import('./pages/pelkin-crisis-info/pelkin-crisis-info.page').then((file) => file.PelkinCrisisInfoPage),
  },
  {
    path: 'pelkin-detail/:showId',
    loadComponent: () => import('./pages/pelkin-detail/pelkin-detail.page').then((file) => file.PelkinDetailPage),
  },
  {
    path: 'pelkin-drug-check',
    loadComponent: () =>
      import('./pages/pelkin-drug-check/pelkin-drug-check.page').then((file) => file.PelkinDrugCheckPage),
  },
  {
    path: 'pelkin-index-check',
    loadComponent: () =>
      import('./pages/pelkin-index-check/pelkin-index-check.page').then((file) => file.PelkinIndexCheckPage),
  },
  {
    path: 'pelkin-list',
    canActivate: [needs('info')],
    // The page reads `info`, and `info.type` with it, while it is being constructed, and would
    // throw without them. The guard runs before the page is created.
    loadComponent: () => import('./pages/pelkin-list/pelkin-list.page').then((file) => file.PelkinListPage),
  },
  {
    path: 'pelkin-qa-check',
    loadComponent: () => import('./pages/pelkin-qa-check/pelkin-qa-check.page').then((file) => file.PelkinQaCheckPage),
  },
  {
    path: 'med-lab-science',
    loadComponent: () => import('./pages/med-lab-science/med-lab-science.page').then((file) => file.MedLabSciencePage),
  },
  {
    path: 'iframe',
    loadComponent: () => import('./pages/iframe/iframe.page').then((file) => file.IframePage),
  },
  {
    path: 'illustration',
    loadComponent: () => import('./pages/illustration/illustration.page').then((file) => file.IllustrationPage),
  },
];

/**
 * Merges into the interface that this path already exports, so the specifier has to name the same
 * module that navigation imports. The keys start with 'pelkin-bot/', which the route paths above
 * leave out.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    /**
     * A pattern key stands for every id: 'pelkin-bot/drug-info/12' matches it, while
     * 'pelkin-bot/drug-price-list' does not and needs its own entry.
     */
    [page: `pelkin-bot/drug-info/${string}`]: PelkinDetailParams;
    'pelkin-bot/drug-price-list': { items?: DrugPrice[] };
    'pelkin-bot/pelkin-bot-home': { defaultInput?: string; defaultType?: string };
    [page: `pelkin-bot/pelkin-crisis-info/${string}`]: PelkinDetailParams;
    [page: `pelkin-bot/pelkin-detail/${string}`]: PelkinDetailParams;
    'pelkin-bot/pelkin-list': { info: { q?: string; type: string } };
    'pelkin-bot/med-lab-science': { id: Id; title?: string };
    'pelkin-bot/iframe': { title?: string; contentUrl?: string };
  }
}

/** The assistant bot: a chat that answers medical questions, and the knowledge pages that the whole app links to. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class PelkinBotModule {}

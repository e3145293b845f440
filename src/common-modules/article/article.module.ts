/*
 * Maps the article addresses to pages whose code loads only when they are opened, and adds the
 * parameters and answers of these pages to the app's typing. An empty address leads to the list of
 * articles.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { Article } from './article';
import type { ArticleHomeParams } from './pages/article-home/article-home.page';
import type { ArticleInfoParams } from './pages/article-info/article-info.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'article-home' },
  {
    path: 'article-home',
    loadComponent: () => import('./pages/article-home/article-home.page').then((file) => file.ArticleHomePage),
  },
  {
    path: 'article-info',
    canActivate: [needs('articleId')],
    // The page reads its parameters without a fallback, which is why `articleId` is named as a
    // need above.
    loadComponent: () => import('./pages/article-info/article-info.page').then((file) => file.ArticleInfoPage),
  },
  {
    path: 'publish-article',
    loadComponent: () => import('./pages/publish-article/publish-article.page').then((file) => file.PublishArticlePage),
  },
  {
    path: 'article-group',
    loadComponent: () => import('./pages/article-group/article-group.page').then((file) => file.ArticleGroupPage),
  },
];

/**
 * Merges into the interfaces of that module and has no effect at run time.
 * `getParams<'article/article-info'>()` has its type from here.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'article/article-home': ArticleHomeParams;
    'article/article-info': ArticleInfoParams;
    'article/publish-article': { item?: Article };
    'article/article-group': { expertCircleIdString?: string | null };
  }

  // What a page hands back when it closes: here the joined ids, such as "2,7".
  interface PageAnswers {
    'article/article-group': string;
  }
}

/** The articles that doctors write for their communities: their own, those of a community, and each of them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ArticleModule {}

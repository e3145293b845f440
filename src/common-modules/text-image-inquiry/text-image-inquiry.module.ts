/*
 * Declares the routes of the inquiry pages and the type of the parameters each of them takes. The
 * pages are standalone components fetched by dynamic import, so their code is loaded apart from
 * this module. Routes that depend on a parameter name it in `needs`, and the same name stands as a
 * required key in PageParams below; the two have to be changed together.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { likelyNext } from '@core/navigation/likely-next';
import { needs } from '@core/navigation/needs';
import type { RelationAccount } from './inquiry';
import type { InquiryParams } from './pages/text-image-inquiry-detail/text-image-inquiry-detail.page';

/**
 * The empty path needs `pathMatch: 'full'`: an empty prefix matches any address, so a prefix match
 * could not tell the module's root from its pages.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'text-image-inquiry-home' },
  {
    path: 'text-image-inquiry-home',
    data: likelyNext,
    loadComponent: () =>
      import('./pages/text-image-inquiry-home/text-image-inquiry-home.page').then(
        (file) => file.TextImageInquiryHomePage,
      ),
  },
  {
    path: 'text-image-inquiry-create',
    canActivate: [needs('circleId')],
    // A circleId is required here, while userId and patient are optional and therefore not named
    // in the guard.
    loadComponent: () =>
      import('./pages/text-image-inquiry-create/text-image-inquiry-create.page').then(
        (file) => file.TextImageInquiryCreatePage,
      ),
  },
  {
    path: 'text-image-inquiry-list',
    canActivate: [needs('userId')],
    // The list page reads userId from its parameters with a non-null assertion while it is
    // constructed, so it cannot be built without them.
    loadComponent: () =>
      import('./pages/text-image-inquiry-list/text-image-inquiry-list.page').then(
        (file) => file.TextImageInquiryListPage,
      ),
  },
  {
    path: 'text-image-inquiry-detail/:date',
    canActivate: [needs('conversationId')],
    // The date is part of the address, so the key in PageParams is a template pattern instead of a
    // fixed string.
    loadComponent: () =>
      import('./pages/text-image-inquiry-detail/text-image-inquiry-detail.page').then(
        (file) => file.TextImageInquiryDetailPage,
      ),
  },
  {
    path: 'relation-account-create',
    // Not guarded, as both of its parameters, nextStep and circleId, are optional.
    loadComponent: () =>
      import('./pages/relation-account-create/relation-account-create.page').then(
        (file) => file.RelationAccountCreatePage,
      ),
  },
  {
    path: 'relation-account-list',
    loadComponent: () =>
      import('./pages/relation-account-list/relation-account-list.page').then((file) => file.RelationAccountListPage),
  },
  {
    path: 'doctor-home',
    canActivate: [needs('userId')],
    // The search page comes here with the userId of the doctor that was tapped.
    loadComponent: () => import('./pages/doctor-home/doctor-home.page').then((file) => file.DoctorHomePage),
  },
  {
    path: 'doctor-list',
    loadComponent: () => import('./pages/doctor-list/doctor-list.page').then((file) => file.FollowedDoctorListPage),
  },
  {
    path: 'comment-create',
    canActivate: [needs('questionId')],
    loadComponent: () => import('./pages/comment-create/comment-create.page').then((file) => file.CommentCreatePage),
  },
  {
    path: 'comment-list',
    canActivate: [needs('userId')],
    loadComponent: () => import('./pages/comment-list/comment-list.page').then((file) => file.CommentListPage),
  },
  {
    path: 'consultation-list',
    loadComponent: () =>
      import('./pages/consultation-list/consultation-list.page').then((file) => file.ConsultationListPage),
  },
];

/**
 * Merges into the interface of the navigation module, which lets calls such as getParams be typed
 * by page name. The keys carry the prefix text-image-inquiry/, which the paths above lack. A new
 * page with parameters needs an entry here as well as a route.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'text-image-inquiry/text-image-inquiry-create': {
      circleId: Id;
      userId?: Id;
      /** Somebody else for whom the user asks. */
      patient?: Partial<RelationAccount>;
    };
    'text-image-inquiry/text-image-inquiry-list': { userId: Id };
    [page: `text-image-inquiry/text-image-inquiry-detail/${string}`]: InquiryParams;
    'text-image-inquiry/relation-account-create': { nextStep?: boolean; circleId?: Id };
    'text-image-inquiry/relation-account-list': { circleId?: Id };
    'text-image-inquiry/doctor-home': { userId: Id };
    'text-image-inquiry/comment-create': { questionId: Id };
    'text-image-inquiry/comment-list': { userId: Id };
  }
}

/** Patients ask a doctor by text and pictures, in the doctor's inquiry room. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TextImageInquiryModule {}

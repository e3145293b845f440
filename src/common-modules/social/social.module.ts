/*
 * Ties each address of the circles to the page that opens there and to the parameters it takes.
 * The router loads a page's code on the first visit, through the `import()` of its route. The
 * guards made by `needs` name a parameter, such as `socialCircleId`, by the key that it has in
 * `PageParams`, so the two must change together. Parameter types come from the page files by
 * `import type`, which leaves nothing at run time and so keeps the pages out of this chunk.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { likelyNext } from '@core/navigation/likely-next';
import { needs } from '@core/navigation/needs';
import type { SocialCircleRow } from './circle';
import { keptPlaces } from './pages/kept-places';
import type { SocialCirclePatientOperateParams } from './pages/social-circle-patient-operate/social-circle-patient-operate.page';
import type { SocialJoinCircleListParams } from './pages/social-join-circle-list/social-join-circle-list.page';
import type { SocialMemberListParams } from './pages/social-member-list/social-member-list.page';
import type { SocialTopic, TopicReply } from './topic';

/**
 * The router takes the first entry that matches, so an entry of `keptPlaces`, spread in last,
 * can't displace a path written out here. The empty path needs `pathMatch: 'full'`: by prefix it
 * would match every address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'social-home' },
  {
    path: 'social-home',
    data: likelyNext,
    // The pages are named exports, so `then` picks the class out of the loaded module; without it
    // the router would look for a default export.
    loadComponent: () => import('./pages/social-home/social-home.page').then((file) => file.SocialHomePage),
  },
  {
    // The page stands one level deeper than the address that opens it, so that each circle above another has its own.
    path: 'social-info',
    children: [
      { path: '', pathMatch: 'full', redirectTo: '0' },
      {
        path: ':categoryLevel',
        canActivate: [needs('socialCircleId')],
        // `social/social-info` is redirected to `social/social-info/0` before guards run, so the
        // guard stands on the child that is really opened, and `social/social-info/1` passes
        // through it as well.
        loadComponent: () => import('./pages/social-info/social-info.page').then((file) => file.SocialInfoPage),
      },
    ],
  },
  {
    path: 'social-post-info',
    canActivate: [needs('item')],
    // `item` is the post itself, handed over by whoever opens the page, as `topicTaps` does with
    // the tapped one; the address carries no id by which to fetch it.
    loadComponent: () =>
      import('./pages/social-post-info/social-post-info.page').then((file) => file.SocialPostInfoPage),
  },
  {
    path: 'social-reply-info',
    canActivate: [needs('item')],
    loadComponent: () =>
      import('./pages/social-reply-group/social-reply-group.page').then((file) => file.SocialReplyGroupPage),
  },
  {
    path: 'social-friend-info',
    canActivate: [needs('userId')],
    loadComponent: () =>
      import('./pages/social-friend-info/social-friend-info.page').then((file) => file.SocialFriendInfoPage),
  },
  {
    path: 'social-me',
    // No guard, since `hideBackButton` is optional and the page must open without it. The same
    // goes for `social-circle-search`, `social-list` and `social-search`.
    loadComponent: () => import('./pages/social-me/social-me.page').then((file) => file.SocialMePage),
  },
  {
    path: 'social-circle-search',
    loadComponent: () =>
      import('./pages/social-circle-search/social-circle-search.page').then((file) => file.SocialCircleSearchPage),
  },
  {
    path: 'social-list',
    loadComponent: () => import('./pages/social-list/social-list.page').then((file) => file.SocialListPage),
  },
  {
    path: 'social-chat-info',
    canActivate: [needs('id')],
    loadComponent: () =>
      import('./pages/social-chat-info/social-chat-info.page').then((file) => file.SocialChatInfoPage),
  },
  {
    path: 'social-chat-list',
    loadComponent: () =>
      import('./pages/social-chat-list/social-chat-list.page').then((file) => file.SocialChatListPage),
  },
  {
    path: 'social2',
    // Path and page don't share a name here, nor at `social6`. Navigation goes by the path, so the
    // class can be renamed without touching any address.
    loadComponent: () => import('./pages/social-my-post/social-my-post.page').then((file) => file.SocialMyPostPage),
  },
  {
    path: 'social-write-post',
    loadComponent: () =>
      import('./pages/social-write-post/social-write-post.page').then((file) => file.SocialWritePostPage),
  },
  {
    path: 'social6',
    loadComponent: () => import('./pages/social-friend/social-friend.page').then((file) => file.SocialFriendPage),
  },
  {
    path: 'social-add-group',
    loadComponent: () =>
      import('./pages/social-add-group/social-add-group.page').then((file) => file.SocialAddGroupPage),
  },
  {
    path: 'social-invite-list',
    canActivate: [needs('circle')],
    // The guard asks for `circle`, not for an id: by `PageParams`, `{ circle: { id: 5 } }` fits
    // and `{ id: 5 }` doesn't.
    loadComponent: () =>
      import('./pages/social-invite-list/social-invite-list.page').then((file) => file.SocialInviteListPage),
  },
  {
    path: 'social-member-list',
    canActivate: [needs('circleId')],
    loadComponent: () =>
      import('./pages/social-member-list/social-member-list.page').then((file) => file.SocialMemberListPage),
  },
  {
    path: 'social-circle-management',
    loadComponent: () =>
      import('./pages/social-circle-management/social-circle-management.page').then(
        (file) => file.SocialCircleManagementPage,
      ),
  },
  {
    path: 'social-patient-management',
    canActivate: [needs('socialCircleId')],
    loadComponent: () =>
      import('./pages/social-patient-management/social-patient-management.page').then(
        (file) => file.SocialPatientManagementPage,
      ),
  },
  {
    path: 'social-circle-patient-operate',
    loadComponent: () =>
      import('./pages/social-circle-patient-operate/social-circle-patient-operate.page').then(
        (file) => file.SocialCirclePatientOperatePage,
      ),
  },
  {
    path: 'social-join-circle-list',
    canActivate: [needs('outSocialData')],
    loadComponent: () =>
      import('./pages/social-join-circle-list/social-join-circle-list.page').then(
        (file) => file.SocialJoinCircleListPage,
      ),
  },
  {
    path: 'social-find',
    loadComponent: () => import('./pages/social-find/social-find.page').then((file) => file.SocialFindPage),
  },
  {
    path: 'social-search',
    loadComponent: () => import('./pages/social-search/social-search.page').then((file) => file.SocialSearchPage),
  },
  {
    path: 'social-message',
    loadComponent: () => import('./pages/social-message/social-message.page').then((file) => file.SocialMessagePage),
  },
  {
    path: 'social-follow',
    loadComponent: () => import('./pages/social-follow/social-follow.page').then((file) => file.SocialFollowPage),
  },
  {
    path: 'social-follow-me',
    loadComponent: () =>
      import('./pages/social-follow-me/social-follow-me.page').then((file) => file.SocialFollowMePage),
  },
  {
    path: 'social-collection',
    loadComponent: () =>
      import('./pages/social-collection/social-collection.page').then((file) => file.SocialCollectionPage),
  },
  {
    path: 'social-create-circle',
    loadComponent: () =>
      import('./pages/social-create-circle/social-create-circle.page').then((file) => file.SocialCreateCirclePage),
  },
  {
    path: 'social-create-circle-success',
    loadComponent: () =>
      import('./pages/social-create-circle-success/social-create-circle-success.page').then(
        (file) => file.SocialCreateCircleSuccessPage,
      ),
  },
  ...keptPlaces,
];

/**
 * Merges into the interface of that name in `page-params`. The keys are whole addresses, not the
 * bare paths above: the path `social-me` has the key `social/social-me`. The compiler doesn't
 * compare the two, so a renamed path must be changed in both places. Pages without an entry, such
 * as `social-find`, have no parameters declared here.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'social/social-info': { socialCircleId: Id };
    'social/social-me': { hideBackButton?: boolean };
    /**
     * Covers the deeper addresses, such as `social/social-info/1`. The plain key above lacks the
     * second slash and doesn't fit this pattern, so both are needed, with the same parameters.
     */
    [page: `social/social-info/${string}`]: { socialCircleId: Id };
    'social/social-post-info': { item: Partial<SocialTopic> & { id?: Id } };
    'social/social-reply-info': { item: TopicReply; socialTopicId: Id };
    'social/social-friend-info': { userId: Id };
    'social/social-circle-search': { keyword?: string };
    'social/social-list': { groupList?: SocialCircleRow[] };
    'social/social-chat-info': { id: Id; name?: string };
    'social/social-invite-list': { circle: { id: Id } };
    'social/social-member-list': SocialMemberListParams;
    'social/social-patient-management': { socialCircleId: Id };
    'social/social-circle-patient-operate': SocialCirclePatientOperateParams;
    'social/social-join-circle-list': SocialJoinCircleListParams;
    'social/social-search': { keyword?: string };
  }
}

/** The circles ("交流圈"), in which doctors, assistants and patients write to one another. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SocialModule {}

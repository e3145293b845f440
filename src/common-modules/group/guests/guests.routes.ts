/*
 * Maps the paths of the guest pages to their components and declares which params each page takes.
 * Every page is behind a dynamic import, and the records are imported as types only, so this table
 * pulls in no page code by itself. The keys given to `needs` repeat the required keys of
 * `PageParams` at the end; change both together, along with the page that reads them.
 */
import type { Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { CircleDoctor, ExpertCircle } from '../communities/community';
import type { GuestRole } from './guest';
import type { InvitingCircle } from './invite-guest';

/** The doctors of a community, invitations and income. */
export const guestRoutes: Routes = [
  {
    path: 'manage-guests',
    canActivate: [needs('circleInfo')],
    loadComponent: () => import('./pages/manage-guests/manage-guests.page').then((page) => page.ManageGuestsPage),
  },
  {
    path: 'group-invite-guest-mode',
    canActivate: [needs('role', 'circleInfo')],
    // Takes the whole role and community, where the two pages after it take only their ids.
    loadComponent: () =>
      import('./pages/group-invite-guest-mode/group-invite-guest-mode.page').then(
        (page) => page.GroupInviteGuestModePage,
      ),
  },
  {
    path: 'group-invite-guest-by-search',
    canActivate: [needs('circleDoctorRoleId', 'circleId')],
    loadComponent: () =>
      import('./pages/group-invite-guest-by-search/group-invite-guest-by-search.page').then(
        (page) => page.GroupInviteGuestBySearchPage,
      ),
  },
  {
    path: 'group-invite-guest-by-contacts',
    canActivate: [needs('circleDoctorRoleId', 'circleId')],
    loadComponent: () =>
      import('./pages/group-invite-guest-by-contacts/group-invite-guest-by-contacts.page').then(
        (page) => page.GroupInviteGuestByContactsPage,
      ),
  },
  {
    path: 'group-invite',
    // No guard here: both of its params are optional, so there is no single key to insist on.
    loadComponent: () => import('./pages/group-invite/group-invite.page').then((page) => page.GroupInvitePage),
  },
  {
    path: 'guest-invite-information/:expertCircleId/:roleId/:roleName',
    // Carries its data in the URL instead of page params, because `shareGuestInvitation` sends it
    // as a link through WeChat. The names after the colons are the keys that it passes to
    // `webAppLink`, so rename them in both places.
    loadComponent: () =>
      import('./pages/guest-invite-information/guest-invite-information.page').then(
        (page) => page.GuestInviteInformationPage,
      ),
  },
  {
    path: 'doctor-list',
    canActivate: [needs('circleId')],
    // `DoctorListPage` reads `circleId` from its params with `!` while it is being created, and
    // has no branch for params that are absent.
    loadComponent: () => import('./pages/doctor-list/doctor-list.page').then((page) => page.DoctorListPage),
  },
  {
    path: 'group-doctor-viewer',
    canActivate: [needs('item')],
    // `item` is the full record of the doctor, handed over by `DoctorListPage`; the viewer does
    // not load it again.
    loadComponent: () =>
      import('./pages/group-doctor-viewer/group-doctor-viewer.page').then((page) => page.GroupDoctorViewerPage),
  },
  {
    path: 'question-finance',
    canActivate: [needs('expertCircleId')],
    loadComponent: () =>
      import('./pages/question-finance/question-finance.page').then((page) => page.QuestionFinancePage),
  },
];

/**
 * Merges these entries into the shared `PageParams` interface, which gives `getParams` and `push`
 * their types. The keys carry the "group/" prefix used when navigating, unlike the paths above.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'group/manage-guests': { circleInfo: ExpertCircle };
    'group/group-invite-guest-mode': { role: GuestRole; circleInfo: InvitingCircle };
    'group/group-invite-guest-by-search': { circleDoctorRoleId: Id; circleId: Id };
    'group/group-invite-guest-by-contacts': { circleDoctorRoleId: Id; circleId: Id };
    'group/group-invite': { expertCircleId?: Id; socialCircleId?: Id };
    'group/doctor-list': { circleId: Id };
    'group/group-doctor-viewer': { item: CircleDoctor };
    'group/question-finance': { expertCircleId: Id };
  }
}

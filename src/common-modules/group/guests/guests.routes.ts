import type { Routes } from '@angular/router';

/** The doctors of a community, invitations and income. */
export const guestRoutes: Routes = [
  {
    path: 'manage-guests',
    loadComponent: () => import('./pages/manage-guests/manage-guests.page').then((page) => page.ManageGuestsPage),
  },
  {
    path: 'group-invite-guest-mode',
    loadComponent: () =>
      import('./pages/group-invite-guest-mode/group-invite-guest-mode.page').then(
        (page) => page.GroupInviteGuestModePage,
      ),
  },
  {
    path: 'group-invite-guest-by-search',
    loadComponent: () =>
      import('./pages/group-invite-guest-by-search/group-invite-guest-by-search.page').then(
        (page) => page.GroupInviteGuestBySearchPage,
      ),
  },
  {
    path: 'group-invite-guest-by-contacts',
    loadComponent: () =>
      import('./pages/group-invite-guest-by-contacts/group-invite-guest-by-contacts.page').then(
        (page) => page.GroupInviteGuestByContactsPage,
      ),
  },
  {
    path: 'group-invite',
    loadComponent: () => import('./pages/group-invite/group-invite.page').then((page) => page.GroupInvitePage),
  },
  {
    path: 'guest-invite-information/:expertCircleId/:roleId/:roleName',
    loadComponent: () =>
      import('./pages/guest-invite-information/guest-invite-information.page').then(
        (page) => page.GuestInviteInformationPage,
      ),
  },
  {
    path: 'doctor-list',
    loadComponent: () => import('./pages/doctor-list/doctor-list.page').then((page) => page.DoctorListPage),
  },
  {
    path: 'group-doctor-viewer',
    loadComponent: () =>
      import('./pages/group-doctor-viewer/group-doctor-viewer.page').then((page) => page.GroupDoctorViewerPage),
  },
  {
    path: 'question-finance',
    loadComponent: () =>
      import('./pages/question-finance/question-finance.page').then((page) => page.QuestionFinancePage),
  },
];

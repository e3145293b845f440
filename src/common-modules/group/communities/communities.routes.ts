/*
 * Lists the community pages, each loaded when its path is first opened, and types the parameters
 * with which they can be opened. The parameter keys start with group/, which the paths here leave
 * out, so a renamed path has to be changed in both places. The types from the pages are imported
 * as types only and vanish at compile time, so they do not pull a page into the first load.
 */
import type { Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { likelyNext } from '@core/navigation/likely-next';
import type { ExpertCircle } from './community';
import type { MoveParams } from './pages/change-group/change-group.page';

/** Finding, joining and leading communities, and moving between them. */
export const communityRoutes: Routes = [
  {
    path: 'group-home',
    data: likelyNext,
    // Only this route and group-viewer carry likelyNext as their data.
    loadComponent: () => import('./pages/group-home/group-home.page').then((page) => page.GroupHomePage),
  },
  {
    path: 'group-admin-viewer/:expertCircleId',
    loadComponent: () =>
      import('./pages/group-admin-viewer/group-admin-viewer.page').then((page) => page.GroupAdminViewerPage),
  },
  {
    path: 'group-viewer/:expertCircleId/:viewerRole',
    data: likelyNext,
    // Both segments after the name are required: an address with the community's id but no role
    // does not match this route.
    loadComponent: () => import('./pages/group-viewer/group-viewer.page').then((page) => page.GroupViewerPage),
  },
  {
    path: 'create-group',
    loadComponent: () => import('./pages/create-group/create-group.page').then((page) => page.CreateGroupPage),
  },
  {
    path: 'patient-group-list',
    loadComponent: () =>
      import('./pages/patient-group-list/patient-group-list.page').then((page) => page.PatientGroupListPage),
  },
  {
    path: 'doctor-group-list',
    loadComponent: () =>
      import('./pages/doctor-group-list/doctor-group-list.page').then((page) => page.DoctorGroupListPage),
  },
  {
    path: 'assignment',
    // Unlike the other pages with typed parameters, this one has a required property: its
    // community id cannot be left out of them.
    loadComponent: () => import('./pages/assignment/assignment.page').then((page) => page.AssignmentPage),
  },
  {
    path: 'check-list',
    loadComponent: () => import('./pages/check-list/check-list.page').then((page) => page.CheckListPage),
  },
  {
    path: 'change-group',
    loadComponent: () => import('./pages/change-group/change-group.page').then((page) => page.ChangeGroupPage),
  },
  {
    path: 'change-group-info',
    loadComponent: () =>
      import('./pages/change-group-info/change-group-info.page').then((page) => page.ChangeGroupInfoPage),
  },
  {
    path: 'group-rules',
    loadComponent: () => import('./pages/group-rules/group-rules.page').then((page) => page.GroupRulesPage),
  },
  {
    path: 'search-content',
    loadComponent: () => import('./pages/search-content/search-content.page').then((page) => page.SearchContentPage),
  },
];

/**
 * Adds to the same interface as other features do. Declarations merge, so a key must not be
 * declared twice with different types.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    /**
     * The id and the role are part of the address, so the key is a pattern: group/group-viewer/7/2
     * fits it, for example. The other keys are fixed texts.
     */
    [page: `group/group-viewer/${string}/${string}`]: { inviteRoleId?: Id };
    'group/create-group': { item?: ExpertCircle };
    'group/patient-group-list': { queryName?: string };
    'group/doctor-group-list': { custom?: boolean; hospitalId?: Id };
    'group/assignment': { eccCircleId: Id };
    'group/check-list': { id?: Id; item?: ExpertCircle };
    'group/change-group': MoveParams;
    'group/change-group-info': { changeCircleRecordId?: Id };
  }
}

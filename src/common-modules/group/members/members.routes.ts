/*
 * Declares the pages about members and the types of the parameters they are opened with. Each
 * `loadComponent` imports its page when the route is first needed, so none of them is loaded with
 * this table. A route's path and its key in `PageParams`, which is "group/" and the path, belong
 * together and have to be changed together.
 */
import type { Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { ExpertCircle } from '../communities/community';
import type { MemberEditParams } from './pages/member-edit/member-edit.page';
import type { SendMsgParams } from './pages/send-msg/send-msg.page';
import type { WholeMemberEditParams } from './pages/whole-member-edit/whole-member-edit.page';

/** A doctor’s patients, one by one and many at once. */
export const memberRoutes: Routes = [
  {
    path: 'member',
    canActivate: [needs('item')],
    loadComponent: () => import('./pages/member/member.page').then((page) => page.MemberPage),
  },
  {
    path: 'custom-patient-list',
    // No parameter is demanded here, and the page puts an empty object in place of missing ones.
    loadComponent: () =>
      import('./pages/custom-patient-list/custom-patient-list.page').then((page) => page.CustomPatientListPage),
  },
  {
    path: 'whole-member-edit',
    loadComponent: () =>
      import('./pages/whole-member-edit/whole-member-edit.page').then((page) => page.WholeMemberEditPage),
  },
  {
    path: 'member-edit',
    // The list of all patients comes here for `exportHealthRecord`; its other actions lead to
    // `whole-member-edit`.
    loadComponent: () => import('./pages/member-edit/member-edit.page').then((page) => page.MemberEditPage),
  },
  {
    path: 'send-msg',
    canActivate: [needs('item')],
    loadComponent: () => import('./pages/send-msg/send-msg.page').then((page) => page.SendMsgPage),
  },
  {
    path: 'edit-memo-name',
    canActivate: [needs('patientId')],
    loadComponent: () => import('./pages/edit-memo-name/edit-memo-name.page').then((page) => page.EditMemoNamePage),
  },
  {
    path: 'patient-detail',
    canActivate: [needs('userId')],
    loadComponent: () => import('./pages/patient-detail/patient-detail.page').then((page) => page.PatientDetailPage),
  },
  {
    path: 'circle-list',
    canActivate: [needs('patientUserIds')],
    loadComponent: () => import('./pages/circle-list/circle-list.page').then((page) => page.CircleListPage),
  },
  {
    path: 'custom-filter',
    // Has no key in `PageParams`: the patient list opens the component as a dialog and passes
    // `filterData` as an input.
    loadComponent: () => import('./pages/custom-filter/custom-filter.page').then((page) => page.CustomFilterPage),
  },
];

/**
 * Merges these keys into the interface of that module. It exists for the type checker alone and
 * adds nothing at run time, so a required field here does not stop a page from opening without it.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'group/member': { item: ExpertCircle };
    'group/custom-patient-list': { hospitalId?: Id; isCustom?: boolean };
    'group/whole-member-edit': WholeMemberEditParams;
    'group/member-edit': MemberEditParams;
    'group/send-msg': SendMsgParams;
    'group/edit-memo-name': { patientId: Id; memoName?: string };
    'group/patient-detail': { userId: Id };
    'group/circle-list': { patientUserIds: string; backPage: string };
  }
}

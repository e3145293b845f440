/*
 * Maps paths to the pages for consultations, teams and launches, and loads the code of a page only
 * when its route is first opened. Routes whose page cannot do without certain params name them in
 * a `needs` guard, and the type declarations further down say which params a page takes and what
 * it answers to its opener. Navigation uses the full key, such as
 * `multi-disciplinary-team/team-detail`, while the route holds only the last part, `team-detail`.
 * Creating the module also starts the `SeminarProvider`, whichever page is opened.
 */
import { NgModule, inject } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { MdtPatientInfo } from './mdt-consultation';
import type { MdtLaunchDoctor, MDTLaunchSubmitData } from './mdt-launch';
import type { MdtGroup, MdtGroupDoctor } from './mdt-team';
import type { InputAdviceParams } from './pages/input-advice/input-advice.page';
import type { MemberListParams } from './pages/mdt-member-list/mdt-member-list.page';
import type { SearchParams } from './pages/mdt-search-member/mdt-search-member.page';
import type { SeminarRoomParams } from './pages/seminar-room/seminar-room.page';
import { SeminarProvider } from './seminar/seminar-provider';

/**
 * The empty path needs `pathMatch: 'full'`: as a prefix it would match every URL, and the
 * redirect, standing first, would catch them all. The pages' param types come in by `import type`,
 * which leaves no import at run time, so they don't pull the lazily loaded pages into this
 * module's code.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'mdt-home' },

  // Consultations
  {
    path: 'mdt-home',
    // The import path is a literal so that the bundler can split the page off. `then` picks the
    // class by name, since Angular unwraps only a default export by itself.
    loadComponent: () => import('./pages/mdt-home/mdt-home.page').then((file) => file.MdtHomePage),
  },
  {
    path: 'mdt-helper',
    loadComponent: () => import('./pages/mdt-helper/mdt-helper.page').then((file) => file.MdtHelperPage),
  },
  {
    path: 'mdt-task-tabs',
    loadComponent: () => import('./pages/mdt-task-tabs/mdt-task-tabs.page').then((file) => file.MdtTaskTabsPage),
  },
  {
    path: 'mdt-room-task-detail',
    canActivate: [needs('patientInfoId')],
    // Only `patientInfoId` is guarded; `userRoleType` is optional in `PageParams`, so the page
    // must cope without it.
    loadComponent: () =>
      import('./pages/mdt-room-task-detail/mdt-room-task-detail.page').then((file) => file.MdtRoomTaskDetailPage),
  },
  {
    path: 'mdt-room-task-member-list',
    canActivate: [needs('patientInfoId')],
    loadComponent: () =>
      import('./pages/mdt-room-task-member-list/mdt-room-task-member-list.page').then(
        (file) => file.MdtRoomTaskMemberListPage,
      ),
  },
  {
    path: 'inquiry-detail',
    canActivate: [needs('roomInfo')],
    // Takes the whole `MdtPatientInfo` record, not just its id.
    loadComponent: () => import('./pages/inquiry-detail/inquiry-detail.page').then((file) => file.InquiryDetailPage),
  },
  {
    path: 'input-advice',
    canActivate: [needs('roomInfo')],
    loadComponent: () => import('./pages/input-advice/input-advice.page').then((file) => file.InputAdvicePage),
  },
  {
    path: 'seminar-room',
    canActivate: [needs('roomInfo', 'jMessageGroupId')],
    loadComponent: () => import('./pages/seminar-room/seminar-room.page').then((file) => file.SeminarRoomPage),
  },
  {
    path: 'message-list-export',
    loadComponent: () =>
      import('./pages/message-list-export/message-list-export.page').then((file) => file.MessageListExportPage),
  },

  // Teams
  {
    path: 'team-list',
    loadComponent: () => import('./pages/team-list/team-list.page').then((file) => file.TeamListPage),
  },
  {
    path: 'create-team',
    loadComponent: () => import('./pages/create-team/create-team.page').then((file) => file.CreateTeamPage),
  },
  {
    path: 'team-detail',
    canActivate: [needs('mdtGroupId')],
    loadComponent: () => import('./pages/team-detail/team-detail.page').then((file) => file.TeamDetailPage),
  },
  {
    path: 'mdt-member-list',
    loadComponent: () => import('./pages/mdt-member-list/mdt-member-list.page').then((file) => file.MdtMemberListPage),
  },
  {
    path: 'mdt-member-proportion',
    canActivate: [needs('items')],
    loadComponent: () =>
      import('./pages/mdt-member-proportion/mdt-member-proportion.page').then((file) => file.MdtMemberProportionPage),
  },
  {
    path: 'mdt-invite-member',
    canActivate: [needs('groupInfo')],
    loadComponent: () =>
      import('./pages/mdt-invite-member/mdt-invite-member.page').then((file) => file.MdtInviteMemberPage),
  },
  {
    path: 'mdt-search-member',
    loadComponent: () =>
      import('./pages/mdt-search-member/mdt-search-member.page').then((file) => file.MdtSearchMemberPage),
  },
  {
    path: 'member-wechat-inform',
    canActivate: [needs('groupId', 'inviteType')],
    // Both names are required in `PageParams`; a param that becomes optional there should leave
    // the guard too.
    loadComponent: () =>
      import('./pages/member-wechat-inform/member-wechat-inform.page').then((file) => file.MemberWechatInformPage),
  },

  // A consultation that a doctor launches
  {
    path: 'doctor-launch',
    loadComponent: () => import('./pages/doctor-launch/doctor-launch.page').then((file) => file.DoctorLaunchPage),
  },
  {
    path: 'doctor-launch-info',
    canActivate: [needs('submitData')],
    // The launch pages from here to the member list hand on one `submitData` record, so none of
    // them can be the entry; `doctor-launch`, without a guard, can.
    loadComponent: () =>
      import('./pages/doctor-launch-info/doctor-launch-info.page').then((file) => file.DoctorLaunchInfoPage),
  },
  {
    path: 'doctor-launch-group',
    canActivate: [needs('submitData')],
    loadComponent: () =>
      import('./pages/doctor-launch-group/doctor-launch-group.page').then((file) => file.DoctorLaunchGroupPage),
  },
  {
    path: 'doctor-launch-member-list',
    canActivate: [needs('submitData')],
    loadComponent: () =>
      import('./pages/doctor-launch-member-list/doctor-launch-member-list.page').then(
        (file) => file.DoctorLaunchMemberListPage,
      ),
  },
  {
    path: 'doctor-launch-create-patient',
    loadComponent: () =>
      import('./pages/doctor-launch-create-patient/doctor-launch-create-patient.page').then(
        (file) => file.DoctorLaunchCreatePatientPage,
      ),
  },
  {
    path: 'mdt-invite-launch',
    // `inviteBySearch` opens this page with the ids of the doctors already present and waits for
    // its result. `joinedMember` may be missing, hence no guard.
    loadComponent: () =>
      import('./pages/mdt-invite-launch/mdt-invite-launch.page').then((file) => file.MdtInviteLaunchPage),
  },
];

/**
 * Merges into the app-wide interfaces, so the entries of other modules stay. Routes hold plain
 * strings, so the compiler doesn't notice when a key and its `path` drift apart: rename both
 * together.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'multi-disciplinary-team/mdt-task-tabs': { mdtGroupId?: Id };
    'multi-disciplinary-team/mdt-room-task-detail': { patientInfoId: Id; userRoleType?: Id };
    'multi-disciplinary-team/mdt-room-task-member-list': { patientInfoId: Id };
    'multi-disciplinary-team/inquiry-detail': { roomInfo: MdtPatientInfo };
    'multi-disciplinary-team/input-advice': InputAdviceParams;
    'multi-disciplinary-team/seminar-room': SeminarRoomParams;
    'multi-disciplinary-team/create-team': { groupInfo?: MdtGroup };
    'multi-disciplinary-team/team-detail': { mdtGroupId: Id; inviteType?: Id };
    'multi-disciplinary-team/mdt-member-list': MemberListParams;
    'multi-disciplinary-team/mdt-search-member': SearchParams;
    'multi-disciplinary-team/message-list-export': object;
    'multi-disciplinary-team/mdt-member-proportion': { items: MdtGroupDoctor[] };
    'multi-disciplinary-team/mdt-invite-member': { groupInfo: MdtGroup; inviteType?: Id };
    'multi-disciplinary-team/member-wechat-inform': { groupId: Id; inviteType: Id };
    'multi-disciplinary-team/doctor-launch-info': { submitData: MDTLaunchSubmitData };
    'multi-disciplinary-team/doctor-launch-group': { submitData: MDTLaunchSubmitData };
    'multi-disciplinary-team/doctor-launch-member-list': { submitData: MDTLaunchSubmitData };
    'multi-disciplinary-team/mdt-invite-launch': { joinedMember?: Id[] };
  }

  // What a page gives back to the one that pushed it. The answer can be missing: `inviteBySearch`
  // then goes on with an empty list.
  interface PageAnswers {
    'multi-disciplinary-team/mdt-invite-launch': MdtLaunchDoctor[];
    'multi-disciplinary-team/input-advice': boolean;
  }
}

/** Consultations between doctors of several fields, and the teams that hold them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MultiDisciplinaryTeamModule {
  constructor() {
    // Has to be fetched here: `inject` works only while the constructor runs and would throw
    // inside the timer's callback.
    const seminarProvider = inject(SeminarProvider);
    // Puts the start off to a later task, so that the module is constructed first and an error
    // thrown by `start` cannot make its creation fail.
    setTimeout(() => seminarProvider.start());
  }
}

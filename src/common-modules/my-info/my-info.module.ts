/*
 * Maps the addresses of the user's own area to their pages and submodules. The home page is
 * imported directly and arrives with this module, while everything else is loaded when its route
 * is first opened. Other code navigates by these paths as plain strings, so renaming one means
 * changing its callers too.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { MyInfoHomePage } from './pages/my-info-home/my-info-home.page';

/**
 * `pathMatch: 'full'` is needed because an empty path is a prefix of every address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'my-info-home' },
  { path: 'my-info-home', component: MyInfoHomePage },
  {
    path: 'settings',
    loadComponent: () => import('./pages/settings/settings.page').then((file) => file.SettingsPage),
  },
  {
    path: 'about',
    loadComponent: () => import('./pages/about/about.page').then((file) => file.AboutPage),
  },
  {
    path: 'health-permission',
    loadComponent: () =>
      import('./pages/health-permission/health-permission.page').then((file) => file.HealthPermissionPage),
  },
  {
    path: 'update-doctor-data',
    // One of two editors for personal data: the home page sends verified doctors here and
    // everybody else, doctors under verification included, to `update-patient-data`.
    loadComponent: () =>
      import('./pages/update-doctor-data/update-doctor-data.page').then((file) => file.UpdateDoctorDataPage),
  },
  {
    path: 'update-patient-data',
    loadComponent: () =>
      import('./pages/update-patient-data/update-patient-data.page').then((file) => file.UpdatePatientDataPage),
  },
  {
    path: 'update-doctor-profile',
    loadComponent: () =>
      import('./pages/update-doctor-profile/update-doctor-profile.page').then((file) => file.UpdateDoctorProfilePage),
  },
  {
    path: 'role-type-select',
    loadComponent: () =>
      import('./pages/role-type-select/role-type-select.page').then((file) => file.RoleTypeSelectPage),
  },
  {
    path: 'favourite',
    // `loadChildren` brings in a module with routes of its own, which continue this path.
    loadChildren: () => import('./modules/favourite/favourite.module').then((module) => module.FavouriteModule),
  },
  {
    path: 'invite-app',
    loadChildren: () => import('./modules/invite-app/invite-app.module').then((module) => module.InviteAppModule),
  },
  {
    path: 'support',
    // This segment and the child's path together make addresses such as
    // `my-info/support/progress-list`, which the support pages push.
    loadChildren: () => import('./modules/support/support.module').then((module) => module.SupportModule),
  },
  {
    path: 'upload-management',
    loadChildren: () =>
      import('./modules/upload-management/upload-management.module').then((module) => module.UploadManagementModule),
  },
  {
    path: 'common-phrase-management',
    loadChildren: () =>
      import('./modules/common-phrase-management/common-phrase-management.module').then(
        (module) => module.CommonPhraseManagementModule,
      ),
  },
];

/** The user's own area: the last tab of every edition, and what its rows open. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MyInfoModule {}

/*
 * Connects the video consultation pages to their addresses, and tells the compiler what each
 * address takes and gives back. The routes load their pages on demand and guard the two that
 * cannot work without a parameter. The declarations below extend the shared navigation interfaces,
 * under the full address and not the short path used in the routes. A renamed path therefore has
 * to be changed in both places.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import type { UserRoleType } from '@core/login/user-detail-info';
import { needs } from '@core/navigation/needs';
import type { OrderMainDetailParams } from './pages/order-main-detail/order-main-detail.page';
import type { VideoOrderMain } from './video-order';

const routes: Routes = [
  {
    path: 'doctor-order-main-list',
    // The import runs when the route is first opened, which keeps the page out of this module's
    // own bundle.
    loadComponent: () =>
      import('./pages/doctor-order-main-list/doctor-order-main-list.page').then((file) => file.DoctorOrderMainListPage),
  },
  {
    path: 'video-patient-introduction',
    loadComponent: () =>
      import('./pages/video-patient-introduction/video-patient-introduction.page').then(
        (file) => file.VideoPatientIntroductionPage,
      ),
  },
  {
    path: 'order-main-detail',
    loadComponent: () =>
      import('./pages/order-main-detail/order-main-detail.page').then((file) => file.OrderMainDetailPage),
  },
  {
    path: 'video-questionnaire',
    canActivate: [needs('orderMainDetail')],
    // The page reads fields of orderMainDetail while it is being constructed and would throw
    // without it.
    loadComponent: () =>
      import('./pages/video-questionnaire/video-questionnaire.page').then((file) => file.VideoQuestionnairePage),
  },
  {
    path: 'update-patient',
    canActivate: [needs('orderMainId')],
    // Only the order is required: without a patientId the page starts with a blank person.
    loadComponent: () => import('./pages/update-patient/update-patient.page').then((file) => file.UpdatePatientPage),
  },
];

/**
 * Merged into the existing interfaces and gone at run time, so these types check callers but no
 * actual values.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-management/video-doctor/doctor-order-main-list': { roleType?: UserRoleType };
    'health-management/video-doctor/order-main-detail': OrderMainDetailParams;
    'health-management/video-doctor/video-questionnaire': { orderMainDetail: VideoOrderMain; roleType?: UserRoleType };
    'health-management/video-doctor/update-patient': { orderMainId: Id; patientId?: Id };
  }

  interface PageAnswers {
    'health-management/video-doctor/video-questionnaire': boolean;
    /** The patient's name. */
    'health-management/video-doctor/update-patient': string;
  }
}

/** Patients speak with a doctor by video, after a questionnaire and a queue; the doctor writes advice afterwards. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class VideoDoctorModule {}

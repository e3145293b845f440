import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';

const routes: Routes = [
  {
    path: 'doctor-order-main-list',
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
    loadComponent: () =>
      import('./pages/video-questionnaire/video-questionnaire.page').then((file) => file.VideoQuestionnairePage),
  },
  {
    path: 'update-patient',
    canActivate: [needs('orderMainId')],
    loadComponent: () => import('./pages/update-patient/update-patient.page').then((file) => file.UpdatePatientPage),
  },
];

/** Patients speak with a doctor by video, after a questionnaire and a queue; the doctor writes advice afterwards. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class VideoDoctorModule {}

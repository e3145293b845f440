import type { Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';

/** Smart diagnosis, treatment plans and what they need to know of a patient. */
export const diagnosisRoutes: Routes = [
  {
    path: 'inquiry',
    loadComponent: () => import('./pages/inquiry/inquiry.page').then((page) => page.InquiryPage),
  },
  {
    path: 'patient-inquiry',
    canActivate: [needs('mainItem')],
    loadComponent: () => import('./pages/patient-inquiry/patient-inquiry.page').then((page) => page.PatientInquiryPage),
  },
  {
    path: 'assist-diagnose',
    loadComponent: () => import('./pages/assist-diagnose/assist-diagnose.page').then((page) => page.AssistDiagnosePage),
  },
  {
    path: 'assist-diagnose-disease',
    loadComponent: () =>
      import('./pages/assist-diagnose-disease/assist-diagnose-disease.page').then(
        (page) => page.AssistDiagnoseDiseasePage,
      ),
  },
  { path: 'assist-treatment', redirectTo: 'assist-treatment/0' },
  {
    path: 'assist-treatment/:pageSequence',
    loadComponent: () =>
      import('./pages/assist-treatment/assist-treatment.page').then((page) => page.AssistTreatmentPage),
  },
  {
    path: 'assist-treatment-select',
    loadComponent: () =>
      import('./pages/assist-treatment-select/assist-treatment-select.page').then(
        (page) => page.AssistTreatmentSelectPage,
      ),
  },
  {
    path: 'add-index',
    loadComponent: () => import('./pages/add-index/add-index.page').then((page) => page.AddIndexPage),
  },
  {
    path: 'supply-index',
    loadComponent: () => import('./pages/supply-index/supply-index.page').then((page) => page.SupplyIndexPage),
  },
  {
    path: 'abnormal-index',
    loadComponent: () => import('./pages/abnormal-index/abnormal-index.page').then((page) => page.AbnormalIndexPage),
  },
  {
    path: 'operation-info',
    canActivate: [needs('patientUserId')],
    loadComponent: () => import('./pages/operation-info/operation-info.page').then((page) => page.OperationInfoPage),
  },
  {
    path: 'course-of-treatment',
    canActivate: [needs('par')],
    loadComponent: () =>
      import('./pages/course-of-treatment/course-of-treatment.page').then((page) => page.CourseOfTreatmentPage),
  },
  {
    path: 'modal-course-of-treatment',
    loadComponent: () =>
      import('./pages/modal-course-of-treatment/modal-course-of-treatment.page').then(
        (page) => page.ModalCourseOfTreatmentPage,
      ),
  },
  {
    path: 'modal-has-supply-index',
    loadComponent: () =>
      import('./pages/modal-has-supply-index/modal-has-supply-index.page').then((page) => page.ModalHasSupplyIndexPage),
  },
  {
    path: 'index-detail-complex',
    loadComponent: () =>
      import('./pages/index-detail-complex/index-detail-complex.page').then((page) => page.IndexDetailComplexPage),
  },
];

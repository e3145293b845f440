import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { likelyNext } from '@core/navigation/likely-next';
import { needs } from '@core/navigation/needs';
import type { HisPatient } from './his-gateway.server';
import type { HisClinicDoctor } from './his-records';
import type { CreditRecord } from './internet-hospital.server';
import type { PreRegistrationDetailParams } from './pages/pre-registration-detail/pre-registration-detail.page';
import type { RegistrationDetailParams } from './pages/registration-detail/registration-detail.page';
import type { RegistrationFormParams } from './pages/registration-form/registration-form.page';
import type { RegistrationPaymentParams } from './pages/registration-payment/registration-payment.page';
import type { ReportKey, ReportKind } from './query-reports.server';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'internet-hospital-home' },
  {
    path: 'internet-hospital-home',
    loadComponent: () =>
      import('./pages/internet-hospital-home/internet-hospital-home.page').then(
        (file) => file.InternetHospitalHomePage,
      ),
  },
  {
    path: 'registration-home',
    data: likelyNext,
    loadComponent: () =>
      import('./pages/registration-home/registration-home.page').then((file) => file.RegistrationHomePage),
  },
  {
    path: 'update-medical-card-holder',
    loadComponent: () =>
      import('./pages/update-medical-card-holder/update-medical-card-holder.page').then(
        (file) => file.UpdateMedicalCardHolderPage,
      ),
  },
  {
    path: 'hospital-navigation',
    loadComponent: () =>
      import('./pages/hospital-navigation/hospital-navigation.page').then((file) => file.HospitalNavigationPage),
  },

  // Registration, from the department to the payment
  {
    path: 'outpatient-departments',
    loadComponent: () =>
      import('./pages/outpatient-departments/outpatient-departments.page').then(
        (file) => file.OutpatientDepartmentsPage,
      ),
  },
  {
    path: 'outpatient-doctors',
    loadComponent: () =>
      import('./pages/outpatient-doctors/outpatient-doctors.page').then((file) => file.OutpatientDoctorsPage),
  },
  {
    path: 'general-outpatient-source',
    canActivate: [needs('ksdm')],
    loadComponent: () =>
      import('./pages/general-outpatient-source/general-outpatient-source.page').then(
        (file) => file.GeneralOutpatientSourcePage,
      ),
  },
  {
    path: 'zelkorin-clinic-source',
    canActivate: [needs('ysdm')],
    loadComponent: () =>
      import('./pages/zelkorin-clinic-source/zelkorin-clinic-source.page').then(
        (file) => file.ZelkorinClinicSourcePage,
      ),
  },
  {
    path: 'registration-form',
    loadComponent: () =>
      import('./pages/registration-form/registration-form.page').then((file) => file.RegistrationFormPage),
  },
  {
    path: 'registration-payment',
    canActivate: [needs('patid')],
    loadComponent: () =>
      import('./pages/registration-payment/registration-payment.page').then((file) => file.RegistrationPaymentPage),
  },

  // Appointments and visits
  {
    path: 'pre-registration-list',
    loadComponent: () =>
      import('./pages/pre-registration-list/pre-registration-list.page').then((file) => file.PreRegistrationListPage),
  },
  {
    path: 'pre-registration-detail',
    canActivate: [needs('yyxh')],
    loadComponent: () =>
      import('./pages/pre-registration-detail/pre-registration-detail.page').then(
        (file) => file.PreRegistrationDetailPage,
      ),
  },
  {
    path: 'registration-list',
    loadComponent: () =>
      import('./pages/registration-list/registration-list.page').then((file) => file.RegistrationListPage),
  },
  {
    path: 'registration-detail',
    canActivate: [needs('ghxh')],
    loadComponent: () =>
      import('./pages/registration-detail/registration-detail.page').then((file) => file.RegistrationDetailPage),
  },
  {
    path: 'waiting-consulting-detail',
    canActivate: [needs('patid')],
    loadComponent: () =>
      import('./pages/waiting-consulting-detail/waiting-consulting-detail.page').then(
        (file) => file.WaitingConsultingDetailPage,
      ),
  },
  {
    path: 'prescription-detail',
    canActivate: [needs('ghxh')],
    loadComponent: () =>
      import('./pages/prescription-detail/prescription-detail.page').then((file) => file.PrescriptionDetailPage),
  },

  // Credit, real-name verification, health cards and reports
  {
    path: 'credit-checking',
    loadComponent: () => import('./pages/credit-checking/credit-checking.page').then((file) => file.CreditCheckingPage),
  },
  {
    path: 'credit-checking-result',
    loadComponent: () =>
      import('./pages/credit-checking-result/credit-checking-result.page').then(
        (file) => file.CreditCheckingResultPage,
      ),
  },
  {
    path: 'identity-authentication-mode',
    loadComponent: () =>
      import('./pages/identity-authentication-mode/identity-authentication-mode.page').then(
        (file) => file.IdentityAuthenticationModePage,
      ),
  },
  {
    path: 'authentication-by-phone',
    loadComponent: () =>
      import('./pages/authentication-by-phone/authentication-by-phone.page').then(
        (file) => file.AuthenticationByPhonePage,
      ),
  },
  {
    path: 'authentication-by-idCard',
    loadComponent: () =>
      import('./pages/authentication-by-idcard/authentication-by-idcard.page').then(
        (file) => file.AuthenticationByIdcardPage,
      ),
  },
  {
    path: 'authentication-by-bankCard',
    loadComponent: () =>
      import('./pages/authentication-by-bankcard/authentication-by-bankcard.page').then(
        (file) => file.AuthenticationByBankcardPage,
      ),
  },
  {
    path: 'authentication-by-idCard-img',
    loadComponent: () =>
      import('./pages/authentication-by-idcard-img/authentication-by-idcard-img.page').then(
        (file) => file.AuthenticationByIdcardImgPage,
      ),
  },
  {
    path: 'apply-health-card',
    loadComponent: () =>
      import('./pages/apply-health-card/apply-health-card.page').then((file) => file.ApplyHealthCardPage),
  },
  {
    path: 'health-card-detail',
    canActivate: [needs('cardId')],
    loadComponent: () =>
      import('./pages/health-card-detail/health-card-detail.page').then((file) => file.HealthCardDetailPage),
  },
  {
    path: 'query-report',
    data: likelyNext,
    loadComponent: () => import('./pages/query-report/query-report.page').then((file) => file.QueryReportPage),
  },
  {
    path: 'query-report-detail',
    canActivate: [needs('bgdh', 'type')],
    loadComponent: () =>
      import('./pages/query-report-detail/query-report-detail.page').then((file) => file.QueryReportDetailPage),
  },
];

declare module '@core/navigation/page-params' {
  interface PageParams {
    'internet-hospital/update-medical-card-holder': { holderId?: Id };
    'internet-hospital/outpatient-doctors': { ksdm?: Id; ksmc?: string };
    'internet-hospital/general-outpatient-source': { ksdm: Id; ksmc?: string };
    'internet-hospital/zelkorin-clinic-source': { ysdm: Id; doctorDetail?: HisClinicDoctor };
    'internet-hospital/registration-form': RegistrationFormParams;
    'internet-hospital/registration-payment': RegistrationPaymentParams;
    'internet-hospital/pre-registration-detail': PreRegistrationDetailParams;
    'internet-hospital/registration-detail': RegistrationDetailParams;
    'internet-hospital/waiting-consulting-detail': HisPatient;
    'internet-hospital/prescription-detail': { hzxm: string; ghxh: Id };
    'internet-hospital/credit-checking-result': { creditList?: CreditRecord[] };
    'internet-hospital/health-card-detail': { cardId: Id };
    'internet-hospital/query-report-detail': ReportKey & { type: ReportKind };
  }
}

/** The client hospital: registration, visits, health cards and reports of its patients. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InternetHospitalModule {}

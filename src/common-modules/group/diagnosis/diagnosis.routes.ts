/*
 * Maps the paths of the diagnosis pages to components that are loaded on first visit, and declares
 * the parameters each page takes and the answers some give back. The pages' parameter types come
 * in by `import type`, which leaves no import at run time; a plain import of a value from a page
 * would pull it out of its lazy chunk. The second half is types alone and adds nothing to the
 * running program.
 */
import type { Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { Conversation, ConversationInquiry } from '@shared/conversation/conversation';
import type { AppliedDiagnosis } from './diagnosed-disease';
import type { SuppliedIndexList } from './index-entry';
import type { Disease } from './inquiry';
import type { AbnormalIndexParams } from './pages/abnormal-index/abnormal-index.page';
import type { TreatmentStepParams } from './pages/assist-treatment/assist-treatment.page';
import type { IndexDetailParams } from './pages/index-detail-complex/index-detail-complex.page';
import type { SupplyParams } from './pages/supply-index/supply-index.page';
import type { TreatmentDrug, TreatmentPlan } from './treatment-step';

/** Smart diagnosis, treatment plans and what they need to know of a patient. */
export const diagnosisRoutes: Routes = [
  {
    path: 'inquiry',
    loadComponent: () => import('./pages/inquiry/inquiry.page').then((page) => page.InquiryPage),
  },
  {
    path: 'patient-inquiry',
    canActivate: [needs('mainItem')],
    // The name given to `needs` is a key of this page's entry in `PageParams` below; rename the
    // two together, as the guard takes a string.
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
    // The bare path is redirected to 0, so "assist-treatment" and "assist-treatment/0" lead to the
    // same page, and "assist-treatment/2" loads the same component with another `pageSequence`.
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
    // Unlike the page above, this one has no guard, and `par` is optional in its parameters, so it
    // must cope without a patient.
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

/**
 * Merges into the interfaces of the navigation module, so each feature can declare its own pages.
 * The keys are the paths above with "group/" in front. `Routes` types a path as a mere string, so
 * the compiler will not notice when a path is renamed and its key is not.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    /** Its first page; the further ones are counted. */
    'group/assist-treatment': TreatmentStepParams;
    'group/modal-course-of-treatment': { par?: { patientUserId: Id } };
    'group/inquiry': { mainItem: Conversation };
    'group/patient-inquiry': { mainItem: Conversation };
    'group/assist-diagnose': {
      /**
       * All four are optional and the route has no guard, so the page may open with none of them.
       */
      item?: ConversationInquiry;
      indexList?: Id[];
      disease?: Disease;
      backPage?: string;
    };
    'group/assist-diagnose-disease': { patientUserId: Id };
    /**
     * Covers each counted page, such as "group/assist-treatment/2". The slash matters:
     * "group/assist-treatment" and "group/assist-treatment-select" do not match the pattern and
     * need entries of their own.
     */
    [page: `group/assist-treatment/${string}`]: TreatmentStepParams;
    'group/assist-treatment-select': { items?: TreatmentDrug[] };
    'group/supply-index': SupplyParams;
    'group/abnormal-index': AbnormalIndexParams;
    'group/operation-info': { patientUserId: Id };
    'group/course-of-treatment': { par: { patientUserId: Id } };
    'group/modal-has-supply-index': { data?: SuppliedIndexList };
    'group/index-detail-complex': IndexDetailParams;
  }

  // What a page hands back to the one that opened it. Pages that are not listed have no answer
  // declared here, and the counted treatment pages have no pattern as they do in `PageParams`;
  // only the first page's key carries the `TreatmentPlan`.
  interface PageAnswers {
    'group/assist-diagnose': AppliedDiagnosis;
    'group/assist-diagnose-disease': Disease;
    'group/assist-treatment': TreatmentPlan;
    'group/assist-treatment-select': TreatmentDrug;
  }
}

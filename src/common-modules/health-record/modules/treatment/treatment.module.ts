/*
 * Declares the routes of the treatment and immunization program pages, with guards on the
 * parameters they cannot do without. It also adds these pages to the app-wide types for
 * navigation, so that the compiler checks what a page is opened with and what it answers. Routes
 * and type keys are separate lists of the same paths, so a renamed path has to change in both.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import type { ImmunosuppressantCategory } from '@shared/health-record/server/treatment.server';
import type { ChosenMedicine } from './drug-search.page';
import { ImmunizationProgramDetailPage } from './pages/immunization-program-detail/immunization-program-detail.page';
import { ImmunizationProgramListPage } from './pages/immunization-program-list/immunization-program-list.page';
import { ImmunizationProgramMedicineCategoryPage } from './pages/immunization-program-medicine-category/immunization-program-medicine-category.page';
import { ImmunizationProgramMedicineSelectPage } from './pages/immunization-program-medicine-select/immunization-program-medicine-select.page';
import { ImmunizationProgramUpdatePage } from './pages/immunization-program-update/immunization-program-update.page';
import { TreatmentDetailPage } from './pages/treatment-detail/treatment-detail.page';
import { TreatmentListPage } from './pages/treatment-list/treatment-list.page';
import { TreatmentMedicineSelectPage } from './pages/treatment-medicine-select/treatment-medicine-select.page';
import { TreatmentUpdatePage } from './pages/treatment-update/treatment-update.page';

/**
 * Lists and editors need the record. An editor does not ask for an id, because opening it without
 * one starts a new plan.
 */
const ofRecord = [needs('healthRecordPageState')];
/**
 * A detail page has nothing to load without the id of its entry.
 */
const ofEntry = [needs('id')];

/**
 * The category path without a level redirects to level 0. It needs the full match, since as a
 * prefix it would also catch the addresses that already have a level and stand further down.
 */
const routes: Routes = [
  { path: 'treatment-list', component: TreatmentListPage, canActivate: ofRecord },
  { path: 'treatment-detail', component: TreatmentDetailPage, canActivate: ofEntry },
  { path: 'treatment-update', component: TreatmentUpdatePage, canActivate: ofRecord },
  { path: 'treatment-medicine-select', component: TreatmentMedicineSelectPage },
  { path: 'immunization-program-list', component: ImmunizationProgramListPage, canActivate: ofRecord },
  { path: 'immunization-program-detail', component: ImmunizationProgramDetailPage, canActivate: ofEntry },
  { path: 'immunization-program-update', component: ImmunizationProgramUpdatePage, canActivate: ofRecord },
  {
    path: 'immunization-program-medicine-category',
    pathMatch: 'full',
    redirectTo: 'immunization-program-medicine-category/0',
  },
  {
    path: 'immunization-program-medicine-category/:categoryLevel',
    component: ImmunizationProgramMedicineCategoryPage,
  },
  {
    path: 'immunization-program-medicine-select',
    component: ImmunizationProgramMedicineSelectPage,
  },
];

/**
 * TypeScript merges these interfaces with the ones declared in page-params, so the keys here add
 * to the existing ones.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-record/treatment/treatment-list': OfRecord;
    'health-record/treatment/treatment-detail': OfRecord<{ id: Id }>;
    'health-record/treatment/treatment-update': OfRecord<{ id?: Id }>;
    'health-record/treatment/immunization-program-list': OfRecord;
    'health-record/treatment/immunization-program-detail': OfRecord<{ id: Id }>;
    'health-record/treatment/immunization-program-update': OfRecord<{ id?: Id }>;
    /**
     * The pattern covers the category page at any level, as the level is part of the path. The
     * categories are optional because the redirect to level 0 brings none.
     */
    [page: `health-record/treatment/immunization-program-medicine-category/${string}`]: {
      medicineCatagoryList?: ImmunosuppressantCategory[];
    };
    'health-record/treatment/immunization-program-medicine-select': { medicineCategoryName?: string };
  }

  // The category key has no level here, unlike the one in PageParams.
  interface PageAnswers {
    /** The answer comes from the end of the way through the categories. */
    'health-record/treatment/immunization-program-medicine-category': ChosenMedicine;
    'health-record/treatment/treatment-medicine-select': ChosenMedicine;
    'health-record/treatment/immunization-program-medicine-select': ChosenMedicine;
  }
}

/** What is done for a person: treatments, and the immunization programs after a transplant. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TreatmentModule {}

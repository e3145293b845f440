/*
 * Leads to the list, detail and update pages of three kinds of entries: a person's own diseases,
 * those of the family, and operations. A route's guards run before its page is created, so a page
 * can count on the parameter that its guard names. The types further down tell the rest of the
 * program which parameters go with which page. Paths, guards and types are tied by their strings
 * alone, so a new page needs its entry in both tables.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import { DiseaseHistoryDetailPage } from './pages/disease-history-detail/disease-history-detail.page';
import { DiseaseHistoryListPage } from './pages/disease-history-list/disease-history-list.page';
import { DiseaseHistoryUpdatePage } from './pages/disease-history-update/disease-history-update.page';
import { FamilyDiseaseHistoryDetailPage } from './pages/family-disease-history-detail/family-disease-history-detail.page';
import { FamilyDiseaseHistoryListPage } from './pages/family-disease-history-list/family-disease-history-list.page';
import { FamilyDiseaseHistoryUpdatePage } from './pages/family-disease-history-update/family-disease-history-update.page';
import { OperationDetailPage } from './pages/operation-detail/operation-detail.page';
import { OperationListPage } from './pages/operation-list/operation-list.page';
import { OperationUpdatePage } from './pages/operation-update/operation-update.page';

/**
 * Lists and update pages work on a certain person's record, so they ask for its page state even
 * when an id is given.
 */
const ofRecord = [needs('healthRecordPageState')];
// Opened without a page state, as from a community's questions, an entry is there to read.
const ofEntry = [needs('id')];

/**
 * The router compares whole segments, so 'disease-history-list' doesn't catch
 * 'family-disease-history-list', and the order of these routes is free.
 */
const routes: Routes = [
  { path: 'disease-history-list', component: DiseaseHistoryListPage, canActivate: ofRecord },
  { path: 'disease-history-detail', component: DiseaseHistoryDetailPage, canActivate: ofEntry },
  { path: 'disease-history-update', component: DiseaseHistoryUpdatePage, canActivate: ofRecord },
  { path: 'family-disease-history-list', component: FamilyDiseaseHistoryListPage, canActivate: ofRecord },
  { path: 'family-disease-history-detail', component: FamilyDiseaseHistoryDetailPage, canActivate: ofEntry },
  { path: 'family-disease-history-update', component: FamilyDiseaseHistoryUpdatePage, canActivate: ofRecord },
  { path: 'operation-list', component: OperationListPage, canActivate: ofRecord },
  { path: 'operation-detail', component: OperationDetailPage, canActivate: ofEntry },
  { path: 'operation-update', component: OperationUpdatePage, canActivate: ofRecord },
];

/**
 * Merges into the interface of the navigation module instead of replacing it, so other modules can
 * add their own pages in the same way.
 */
declare module '@core/navigation/page-params' {
  // A key is the full path of a page, and the pages repeat it in their detailPage and updatePage.
  // An id is required for reading an entry and optional for updating, where a form without one
  // starts empty.
  interface PageParams {
    'health-record/medical-history/disease-history-list': OfRecord;
    'health-record/medical-history/disease-history-detail': OfRecord<{ id: Id }>;
    'health-record/medical-history/disease-history-update': OfRecord<{ id?: Id }>;
    'health-record/medical-history/family-disease-history-list': OfRecord;
    'health-record/medical-history/family-disease-history-detail': OfRecord<{ id: Id }>;
    'health-record/medical-history/family-disease-history-update': OfRecord<{ id?: Id }>;
    'health-record/medical-history/operation-list': OfRecord;
    /** An inquiry says that its operations can't be edited, which the record knows by itself. */
    'health-record/medical-history/operation-detail': OfRecord<{ id: Id; canEdit?: false }>;
    'health-record/medical-history/operation-update': OfRecord<{ id?: Id }>;
  }
}

/** What a person has had: diseases, those of the family, and operations. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MedicalHistoryModule {}

/*
 * Shows one person's record as sections that load independently and are refreshed on every entry.
 * Requests take the person from the state provider and the concern from this page's own copy of
 * the page state, so changes to either go through `changePageState`, which updates both. When the
 * account in use turns out to be another person, the sections are emptied before the state names
 * the new one. The remaining methods mostly open other pages, with parameters drawn from what has
 * been loaded.
 */
import { Component, inject } from '@angular/core';
import { ErudaDebug } from '@core/debug/eruda-debug';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import type { HealthRecordPageState } from '@shared/health-record/health-record-page-state';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { ConcernModuleApis, type ConcernModuleElement } from '@shared/health-record/server/concern-module.server';
import { FenwikServer } from '@shared/health-record/server/fenwik.server';
import type { ExamTemplate } from '@shared/health-record/server/health-record.server';
import type { IndexValue } from '@shared/health-record/server/index-value';
import { ReadReportApis, RecentBatch } from '@shared/health-record/server/read-report.server';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ConcernElementType, concernModuleDetail } from '../../components/concern-module/concern-module-detail';
import { ConcernModuleComponent } from '../../components/concern-module/concern-module.component';
import { HealthIndicatorsComponent } from '../../components/health-indicators/health-indicators.component';
import { HealthRecordTabsComponent } from '../../components/health-record-tabs/health-record-tabs.component';
import { LabIndexesComponent } from '../../components/lab-indexes/lab-indexes.component';
import { PatientBasicInformationComponent } from '../../components/patient-basic-information/patient-basic-information.component';
import { RecordSectionComponent } from '../../components/record-section/record-section.component';
import { TagListComponent } from '../../components/tag-list/tag-list.component';
import { PageMode } from '../../modules/index-report/page-mode';
import { RecordHomePage } from '../../record-home.page';

/** The hub of a record: one person at a glance, for the owner and for whoever may read it. */
@Component({
  selector: 'health-record-overview-page',
  imports: [
    AppSharedModule,
    ConcernModuleComponent,
    HealthIndicatorsComponent,
    HealthRecordTabsComponent,
    LabIndexesComponent,
    PatientBasicInformationComponent,
    RecordSectionComponent,
    TagListComponent,
  ],
  templateUrl: './health-record-overview.page.html',
  styleUrl: './health-record-overview.page.css',
})
export class HealthRecordOverviewPage<Params extends object = object> extends RecordHomePage<Params> {
  readonly concernModuleApis = inject(ConcernModuleApis);
  readonly readReportApis = inject(ReadReportApis);
  readonly fenwikServer = inject(FenwikServer);
  readonly stateService = inject(StateService);
  readonly toastUtils = inject(ToastUtils);
  readonly erudaDebug = inject(ErudaDebug);
  /**
   * Each factory is called once, while the page is built, and returns the function that the
   * methods below call. The fields bear the names of the imports, so inside methods `this.` tells
   * them apart.
   */
  private readonly underLoading = underLoading();
  private readonly openInterpretation = openInterpretation();

  /**
   * Worked out once, when the page is built. `showMemoName` uses the same condition as the refresh
   * of `memoName` on entry; if the two differed, a name could be shown that is never loaded.
   */
  readonly basicInformationOptions = {
    canSwitchAccount: this.healthRecordStateProvider.permissionUserAccountWrite(),
    showMemoName: !this.isOwner,
  };

  /** For the tab bar. */
  healthRecordPageState = this.healthRecordStateProvider.getPageState();
  /** The name under which the viewing doctor remembers the person. */
  readonly memoName = loaded(() =>
    this.healthRecordServerApis.getMemoName(this.healthRecordUserId).pipe(map(({ data }) => data?.memoName)),
  );
  /**
   * The base constructor has already set `access`, which is `{ mayBeClosed: true }` for any viewer
   * but the owner. The loader is a function, so each refresh reads the person's id anew.
   */
  readonly examTemplates = loaded(
    () => this.healthRecordServerApis.getHomePageExamTemplateList(this.healthRecordUserId),
    this.access,
  );
  /** What is done for the person now, among other things. */
  readonly concernModule = loaded(
    () =>
      this.concernModuleApis
        .getModuleDetail(this.healthRecordUserId, this.healthRecordPageState.concernModuleId)
        .pipe(map((module) => concernModuleDetail(module ?? {}))),
    this.access,
  );

  /**
   * The fields are set by now, so both values exist. The person's card is not registered here:
   * `navToBasicInformationUpdate` forgets it when the editor closes with a truthy result.
   */
  constructor() {
    super();
    forgetWhenEntrySaved(() => this.examTemplates);
    forgetWhenEntrySaved(() => this.concernModule);
  }

  /**
   * Ionic calls this on the first entry and on each return from a page opened on top. The loads
   * run side by side and none waits for another, so a slow or failed section does not hold up the
   * rest.
   */
  ionViewWillEnter(): void {
    void this.person.refresh();
    void this.examTemplates.refresh();
    // The owner has no memo name of their own to load.
    if (!this.isOwner) void this.memoName.refresh();
    // Refreshes the indicators like the other sections, but also alerts the viewer if the answer
    // carries a warning.
    void this.initRadarChart();
    void this.concernModule.refresh();
    // May close the page, namely when the viewer has to give an identity and leaves the dialog
    // without doing so.
    void this.completeBasicInformation();
  }

  async navToDisplayModuleList(): Promise<void> {
    const { result } = await this.openRecordPage('health-record/display-module-list');
    // Without a choice there is no id and nothing changes. Ids are compared as text, so a chosen
    // '3' matches a shown 3 and what is on the screen stays.
    const chosen = await result;
    // This page is about to be entered again, and then asks for the chosen module.
    if (!chosen?.id || String(chosen.id) === String(this.concernModule.value?.id)) return;
    // Empties the section so that the former concern does not stand there while the new one loads.
    // The other sections do not depend on the choice and are kept.
    this.concernModule.forget();
    this.changePageState({ concernModuleId: chosen.id });
  }

  navToExportHealthRecord() {
    return this.openRecordPage('health-record/export-health-record');
  }

  navToHealthRecordLite() {
    return this.replaceByRecordPage('health-record/health-record-lite');
  }

  /** Opens the partner's organ records, or the page that links the person to them. */
  async navTofenwik(): Promise<void> {
    // Turns null into undefined, so that both cases are passed on as a missing id.
    const patientUserId = this.healthRecordUserId ?? undefined;
    // No reply means that there is nothing to decide by, so the page stays where it is. A reply
    // without `accepterInfo`, or without any data, leads to the binding page.
    const reply = await this.underLoading(() => this.fenwikServer.organInfo(patientUserId), { onlyReads: true });
    if (!reply) return;
    if (reply.data?.accepterInfo) {
      await this.appNavCtrl.startModule('fenwik/fenwik-info', { fenwikOrganInfo: reply.data, patientUserId });
    } else {
      await this.appNavCtrl.startModule('fenwik/fenwik-binding', { patientUserId });
    }
  }

  /** The page shows the record of the account in use. */
  async switchAccount(): Promise<void> {
    // The result only marks the end of the visit; who is signed in is read from the state
    // afterwards. If the account is the same, say '1001' against 1001, the ids match as text and
    // the loaded sections are kept.
    const { result } = await this.appNavCtrl.startModule('multi-account');
    await result;
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    if (String(userId) !== String(this.healthRecordUserId)) this.forgetPerson();
    this.changePageState({ healthRecordUserId: userId });
  }

  /**
   * `startModule` adds no page state, so the person is named here. A changed name shows after the
   * refresh of the next entry.
   */
  editMemoName() {
    const params = { patientId: this.healthRecordUserId, memoName: this.memoName.value };
    return this.appNavCtrl.startModule('group/edit-memo-name', params);
  }

  /**
   * Passes an empty list while the person is not loaded or has no tags.
   */
  setTags() {
    const params = { patientUserId: this.healthRecordUserId, patientTaglist: this.person.value?.tagList ?? [] };
    return this.appNavCtrl.startModule('group/setting-tag-list', params);
  }

  /**
   * The operation is known only from the concern's detail, so `id` is undefined while that is not
   * loaded or names none.
   */
  updateTransplantInfo() {
    const id = this.concernModule.value?.operationId;
    return this.openRecordPage('health-record/medical-history/operation-update', { id });
  }

  navToOperationHistoryList() {
    return this.openRecordPage('health-record/medical-history/operation-list');
  }

  /**
   * A `switch` compares strictly, so the type is turned into text to match the enum whether it
   * arrives as a number or a string. Any type without a case of its own is taken for an index and
   * opened by its `indexId`.
   */
  concernElementSelect(element: ConcernModuleElement) {
    switch (String(element.type)) {
      case ConcernElementType.ImmunizationProgram:
        return this.navToImmunizationProgram();
      case ConcernElementType.Treatment:
        return this.navToTreatmentList();
      default:
        return this.updateIndexElement(element);
    }
  }

  navToImmunizationProgram() {
    return this.openRecordPage('health-record/treatment/immunization-program-list');
  }

  navToTreatmentList() {
    return this.openRecordPage('health-record/treatment/treatment-list');
  }

  /** The index's course, from where its reports can be changed. */
  updateIndexElement({ indexId }: ConcernModuleElement) {
    return this.openIndexDetail(indexId, PageMode.Chart);
  }

  /** Interprets the lab sheets of the last year. */
  appOCRRecentBatch() {
    // Narrows the reply to its `year` part, which is undefined if the reply holds no data.
    const lastYear = () =>
      this.readReportApis.appOCRRecentBatch({ type: RecentBatch.LastYear }).pipe(map(({ data }) => data?.year));
    return this.openInterpretation(lastYear, {
      empty: '没有查询到您近一年的化验单情况',
      failure: '服务器出错啦~~~',
    });
  }

  /**
   * The module opens from the button's handler, so closing the alert in another way leads nowhere.
   */
  navToSelfDiagnosis() {
    const open = () => void this.appNavCtrl.startModule('self-diagnosis/self-diagnosis-home');
    return this.alertUtils.showAlert({
      header: '提示',
      message: '此功能目前只针对移植领域，其他领域正在完善，敬请期待',
      buttons: [{ text: '知道了', handler: open }],
    });
  }

  navToExamList() {
    return this.openRecordPage('health-record/index-report/exam-list');
  }

  /** The reports of a template, or those that hold one of its indexes. */
  viewReports({ examTemplateId, examTemplateName }: ExamTemplate, index?: IndexValue) {
    // The filter holds one id or the other: given an index, the template id is left out and the
    // title is the index's name.
    const filter = index
      ? { indexId: index.indexId, pageTitle: index.indexName }
      : { examTemplateId, pageTitle: examTemplateName };
    return this.openRecordPage('health-record/index-report/report-viewer', filter);
  }

  viewIndexChart({ indexId }: IndexValue) {
    return this.openIndexDetail(indexId, PageMode.Chart);
  }

  viewIndexDataGrid({ indexId }: IndexValue) {
    return this.openIndexDetail(indexId, PageMode.DataGrid);
  }

  /** Nothing about one person may stay on the screen in another's record, even if a load fails. */
  private forgetPerson(): void {
    // Lists the sections by hand, so a new one that shows something about the person has to be
    // added here.
    const { person, memoName, concernModule, indicators, examTemplates } = this;
    for (const shown of [person, memoName, concernModule, indicators, examTemplates]) shown.forget();
    // The concern was chosen for the former person. Without it the next request names no module,
    // as on a first entry.
    this.changePageState({ concernModuleId: undefined });
  }

  /** The record's other pages get it too, and hand it back when they lead here again. */
  private changePageState(change: HealthRecordPageState): void {
    // A key given as undefined still overrides: `{ concernModuleId: 3 }` changed by `{
    // concernModuleId: undefined }` loses the 3, while keys not named in the change stay.
    this.healthRecordPageState = { ...this.healthRecordPageState, ...change };
    // `healthRecordUserId` and `openRecordPage` read from the provider; without this step they
    // would go on using the former person.
    this.healthRecordStateProvider.initPageState(this.healthRecordPageState);
  }

  /**
   * The detail page takes its indexes as text, so a single id such as 7 is passed as '7'.
   */
  private openIndexDetail(indexId: IndexValue['indexId'], pageMode: PageMode) {
    const params = { indexIds: String(indexId), pageMode };
    return this.openRecordPage('health-record/index-report/index-detail', params);
  }
}

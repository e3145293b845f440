/*
 * Loads the doctor's answer for one patient and shows it, with ways on to the health record, the
 * abnormal indexes, the supply form and the course of treatment. The ids for the request are
 * settled from the opening parameters when the page is built, and the other methods use those or
 * the loaded info. Once the info has arrived, later entries don't load it again.
 */
import { Component, inject } from '@angular/core';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { StateService } from '@core/state/state.service';
import informationCircleOutline from '@icons/information-circle-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HealthRecordPageState } from '@shared/health-record/health-record-page-state';
import { type KeywordLinkItem, KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { AbnormalIndexListComponent } from '../../components/abnormal-index-list/abnormal-index-list.component';
import { CmptProgressComponent } from '../../components/cmpt-progress/cmpt-progress.component';
import { CourseOfTreatmentComponent } from '../../components/course-of-treatment/course-of-treatment.component';
import { FoldCardComponent } from '../../components/fold-card/fold-card.component';
import { OperationInfoListComponent } from '../../components/operation-info-list/operation-info-list.component';
import { PatientCardComponent } from '../../components/patient-card/patient-card.component';
import { DiagnosisServer } from '../../diagnosis.server';
import { type SuppliedFor, withIndexTitles } from '../../index-entry';
import { ModalCourseOfTreatmentPage } from '../modal-course-of-treatment/modal-course-of-treatment.page';

/** A smart diagnosis as the patient reads it. */
@Component({
  selector: 'patient-inquiry-page',
  imports: [
    AppSharedModule,
    AbnormalIndexListComponent,
    CmptProgressComponent,
    CourseOfTreatmentComponent,
    FoldCardComponent,
    OperationInfoListComponent,
    PatientCardComponent,
  ],
  templateUrl: './patient-inquiry.page.html',
  styleUrl: './patient-inquiry.page.css',
})
export class PatientInquiryPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(DiagnosisServer);
  private readonly modalUtils = inject(ModalUtils);
  private readonly knowledgePages = inject(KnowledgePages);

  readonly informationCircleOutline = informationCircleOutline;
  /** As the page was opened: the conversation below goes on changing its record. */
  private readonly mainItem = { ...this.appNavCtrl.getParams<'group/patient-inquiry'>()!.mainItem };
  /**
   * A record without an inquiry block stands in for it: the patient and circle ids are then read
   * from the record itself.
   */
  private readonly inquiry = this.mainItem.inquiry ?? this.mainItem;
  /** A notification may leave out whose answer it is: it reaches the patient alone. */
  readonly patientUserId =
    this.inquiry.patientUserId ?? inject(StateService).getState(userDetailInfoState.stateName).userId;

  /**
   * Handles two gaps: a reply without data stays empty, and an info without a treatment keeps that
   * gap. Index titles are added only where there is a treatment to add them to.
   */
  readonly info = loaded(() => {
    const { patientUserId, inquiry, mainItem } = this;
    const { expertCircleId } = inquiry;
    return this.server
      .getInquiryInfo({ patientUserId, messageReminderId: mainItem.messageId, expertCircleId })
      .pipe(map(({ data: info }) => info && { ...info, treatment: info.treatment && withIndexTitles(info.treatment) }));
  });

  /** The answer stays as it was sent. */
  ionViewWillEnter() {
    // While there is no value, as after a failed request, coming back to the page asks again.
    if (!this.info.value) void this.info.refresh();
  }

  healthRecord() {
    // The patient is both the owner of the record and the one who views it, so the role is given
    // along with the id.
    const healthRecordPageState: HealthRecordPageState = {
      healthRecordUserId: this.patientUserId,
      viewerRoleType: UserRoleType.Patient,
    };
    return this.appNavCtrl.push('health-record/health-record-overview', { healthRecordPageState });
  }

  supplyIndex(ids: unknown, indexType: SuppliedFor) {
    // The ids go on unread, and `indexType` later decides where the supply page sends the values.
    // A null `messageId` becomes undefined because the optional field there doesn't admit null; an
    // id of 0 would stay 0.
    return this.appNavCtrl.push('group/supply-index', {
      ids,
      indexType,
      messageId: this.mainItem.messageId ?? undefined,
    });
  }

  routerAbnormalIndex() {
    // Can be called only when the info is there, since reading the treatment of an empty value
    // throws. Unlike the doctor's page, this one passes no patient id.
    return this.appNavCtrl.push('group/abnormal-index', { item: this.info.value!.treatment });
  }

  abnormalSelected(info: KeywordLinkItem) {
    this.knowledgePages.open(info, 'group/patient-inquiry');
  }

  showBig() {
    // The dialog takes the patient from `par` and asks for the answers itself, so the id settled
    // at opening has to go with it.
    const { patientUserId } = this;
    const props = { items: this.info.value!.courseOfTreatment, par: { patientUserId } };
    return this.modalUtils.openDialog(ModalCourseOfTreatmentPage, props);
  }
}

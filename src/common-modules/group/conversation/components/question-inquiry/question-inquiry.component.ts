/*
 * Shows whose conversation it is and leads to the pages about that patient: memo name, group,
 * health record, indices, operations and treatment. The handlers take the patient's id either from
 * their argument or from the inquiry of questionDetail, and pass it on as page parameters. The
 * name and the handlers that read the inquiry need questionDetail to be set first.
 */
import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { clientOrgShow } from '@core/state/client-org';
import createOutline from '@icons/create-outline.svg';
import medkit from '@icons/medkit-outline.svg';
import pulse from '@icons/pulse-outline.svg';
import swap from '@icons/swap-horizontal-outline.svg';
import { IonIcon } from '@ionic/angular/ion-icon';
import { CircleType, type Conversation } from '@shared/conversation/conversation';
import { openPatientRecord } from '@shared/health-record/open-patient-record';
import { PictureFallbackDirective } from '@shared/pictures/picture-fallback.directive';
import scalpel from '@theme/icons/scalpel.svg';
import type { PatientTag } from '../../../tags/tag';

/**
 * The patient of a conversation, with the ways to what a doctor wants to know. What stands inside the element has its own
 * row, or the rest of the first one on a small phone.
 */
@Component({
  selector: 'question-inquiry-component',
  imports: [IonIcon, PictureFallbackDirective],
  templateUrl: './question-inquiry.component.html',
  styleUrl: './question-inquiry.component.css',
})
export class QuestionInquiryComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly openPatientRecord = openPatientRecord();

  @Input() questionDetail?: Conversation;
  @Input() tagList: PatientTag[] = [];

  readonly clientOrgShow = clientOrgShow();
  readonly icons = { createOutline, medkit, pulse, scalpel, swap };

  get isInquiryRoom(): boolean {
    // Before the conversation is there this compares NaN, and so is false.
    return Number(this.questionDetail?.circleType) === CircleType.InquiryRoom;
  }

  get name(): string | undefined {
    // Throws while questionDetail is missing. A memo name wins for either role; without one, a
    // doctor sees the patient's name and others see "me".
    const { inquiry, roleType } = this.questionDetail!;
    return inquiry?.memoName || (roleType === 'doctor' ? inquiry?.name : '我');
  }

  healthRecord(patientUserId: Id): void {
    // Does nothing while clientOrgShow is on. The signal is read at each call, so a later change
    // counts.
    if (!this.clientOrgShow()) void this.openPatientRecord(patientUserId);
  }

  editMemoName(): void {
    // The inquiry must be present, as taking it apart would throw otherwise.
    const { patientUserId: patientId, memoName } = this.questionDetail!.inquiry!;
    void this.appNavCtrl.push('group/edit-memo-name', { patientId, memoName });
  }

  changeGroup(): void {
    const { patientUserId: userId, expertCircleId: fromCircleId } = this.questionDetail!.inquiry!;
    // The page takes a list of users, so the one patient is wrapped in an array.
    void this.appNavCtrl.push('group/change-group', { items: [{ userId }], fromCircleId });
  }

  routerAbnormalIndex(patientUserId: Id): void {
    void this.appNavCtrl.push('group/abnormal-index', { patientUserId });
  }

  routerOperationInfo(patientUserId: Id): void {
    void this.appNavCtrl.push('group/operation-info', { patientUserId });
  }

  routerCourseOfTreatment(patientUserId: Id): void {
    // Unlike its neighbours, this page expects the id nested under par.
    void this.appNavCtrl.push('group/course-of-treatment', { par: { patientUserId } });
  }
}

/*
 * Brings together two loads for one patientInfoId: the case and the list of opinions, which the
 * getters split into final and other ones. Both are refreshed on every entry and whenever
 * 'consultation:opinions' is told, so what was written elsewhere shows up here. Role and state of
 * the case decide what the user may do, and the methods that open the editor or the discussion
 * group hand the case on to them.
 */
import { Component, inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import { isCode } from '@core/http/codes';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import createOutline from '@icons/create-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import type { HealthRecordPageState } from '@shared/health-record/health-record-page-state';
import { loaded } from '@shared/loading/loaded';
import { MdtTextComponent } from '../../components/mdt-text/mdt-text.component';
import { OpinionCardComponent } from '../../components/opinion-card/opinion-card.component';
import { FINAL_OPINION, MdtPatientInfoState, MdtRoleType, isOwnOpinion } from '../../mdt-codes';
import type { MdtPatientInfo, MdtTreatmentOpinion } from '../../mdt-consultation';
import { MdtServerApis } from '../../mdt.server';

/** The record of a consultation: the case, the final opinion and what each doctor thinks. */
@Component({
  selector: 'inquiry-detail-page',
  imports: [AppSharedModule, IonFab, IonFabButton, MdtTextComponent, OpinionCardComponent, PictureViewerComponent],
  templateUrl: './inquiry-detail.page.html',
  styleUrl: './inquiry-detail.page.css',
})
export class InquiryDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);

  readonly createOutline = createOutline;

  /** As the opener knows it; a row of a list lacks the case itself. */
  private readonly given = this.appNavCtrl.getParams<'multi-disciplinary-team/inquiry-detail'>()!.roomInfo;
  /**
   * Taken from what the opener passed, since even a row that lacks the case has this id, and both
   * loads depend on it.
   */
  private readonly patientInfoId = this.given.patientInfoId;

  /**
   * A patientId is the sign that the opener passed the whole case, which can then serve before the
   * reply is there. A row such as { patientInfoId: 9, patientInfoState: '4' } has none, so nothing
   * is given and the case has to be loaded first.
   */
  readonly room = loaded(() => this.mdtServerApis.findPatientInfoDetail(this.patientInfoId), {
    failure: '服务器出错啦~~',
    given: this.given.patientId ? this.given : undefined,
  });
  readonly opinions = loaded(() => this.mdtServerApis.getPatientOpinionList({ patientInfoId: this.patientInfoId }));

  /** The blocks that show no more than their beginnings. */
  readonly folded = new Set<'description' | 'complaint' | 'final' | 'members'>();

  constructor() {
    // The news is treated like an entry, so the case is loaded again along with the opinions and
    // its state stays in step with them.
    whenTold('consultation:opinions', () => this.ionViewWillEnter());
  }

  /** Also on the way back from the editor and from the discussion group. */
  ionViewWillEnter(): void {
    // Neither load waits for the other, so the case can appear while the opinions are still under
    // way, or have failed.
    void this.room.refresh();
    void this.opinions.refresh();
  }

  isFinished({ patientInfoState }: MdtPatientInfo): boolean {
    // The state comes as a string or as a number, which isCode evens out.
    return isCode(patientInfoState, MdtPatientInfoState.Finished);
  }

  /** The leader and the secretaries sum up. */
  sumsUp({ doctorRoleType }: MdtPatientInfo): boolean {
    // True if the role is either of the two codes, so both 1 and '2' pass, and a plain member with
    // '0' does not.
    return isCode(doctorRoleType, MdtRoleType.Secretary, MdtRoleType.Leader);
  }

  /**
   * Empty while the opinions are not loaded, and also when the reply has no list because nobody
   * has written. Together with memberOpinions it covers the list without overlap, as both test the
   * same code.
   */
  get finalOpinions(): MdtTreatmentOpinion[] {
    return this.opinions.value?.opinionList?.filter(({ opinionType }) => isCode(opinionType, FINAL_OPINION)) ?? [];
  }

  get memberOpinions(): MdtTreatmentOpinion[] {
    return this.opinions.value?.opinionList?.filter(({ opinionType }) => !isCode(opinionType, FINAL_OPINION)) ?? [];
  }

  /**
   * Two conditions must hold: the opinion is the user's own, and the consultation is still open. A
   * final opinion does not pass isOwnOpinion even if the server marks it with canEdit 1.
   */
  canEdit(opinion: MdtTreatmentOpinion, roomInfo: MdtPatientInfo): boolean {
    return isOwnOpinion(opinion) && !this.isFinished(roomInfo);
  }

  fold(block: 'description' | 'complaint' | 'final' | 'members'): void {
    // Set.delete returns whether the block was in the set. If it was, it is now unfolded and
    // nothing more happens; if not, it is added and thereby folded.
    if (!this.folded.delete(block)) this.folded.add(block);
  }

  /** The editor looks for the user's own opinion itself: the one here may have been changed in the discussion group. */
  async write(roomInfo: MdtPatientInfo): Promise<void> {
    await this.appNavCtrl.push('multi-disciplinary-team/input-advice', { roomInfo });
  }

  /**
   * With final set, the editor starts without the user's earlier opinion, and sending asks for
   * confirmation because it ends the consultation.
   */
  async sumUp(roomInfo: MdtPatientInfo): Promise<void> {
    await this.appNavCtrl.push('multi-disciplinary-team/input-advice', { roomInfo, final: true });
  }

  async discuss(roomInfo: MdtPatientInfo): Promise<void> {
    const { patientId, patientName } = roomInfo;
    // The members and the id of the group come with the opinions, so until these are loaded a tap
    // does nothing.
    if (!this.opinions.value) return;
    const { groupMemberList, jMessageGroupId } = this.opinions.value;
    // The seminar room knows the patient by userId, which on the case is patientId.
    const patienInfo = { userId: patientId, patientName };
    const params = { patienInfo, groupMemberList, jMessageGroupId, roomInfo };
    await this.appNavCtrl.push('multi-disciplinary-team/seminar-room', params);
  }

  async showHealthRecord({ patientId }: MdtPatientInfo): Promise<void> {
    // The record is the patient's, while the viewer's role is stated as doctor; the user's own id
    // is not passed.
    const healthRecordPageState: HealthRecordPageState = {
      healthRecordUserId: patientId,
      viewerRoleType: UserRoleType.Doctor,
    };
    await this.appNavCtrl.startModule('health-record/health-record-overview-mdt', { healthRecordPageState });
  }
}

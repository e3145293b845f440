/*
 * Shows a patient's label and lets the user choose another from a list that the server provides. A
 * tap loads the choices and opens an alert; confirming it stores the choice, then reads the label
 * back for display. The shown label is a copy held in `userTypeDetail`, apart from the
 * conversation that was passed in.
 */
import { Component, Input, type OnChanges, inject } from '@angular/core';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { Conversation } from '@shared/conversation/conversation';
import type { UserType } from '../../conversation';
import { ConversationServer } from '../../conversation.server';

/** The label that a community has given a patient; a tap changes it. */
@Component({
  selector: 'patient-type-component',
  imports: [IonIcon],
  template: `
    @if (userTypeDetail.type) {
      <button type="button" (click)="getPatientTypeDic()">
        {{ userTypeDetail.value }} <ion-icon name="chevron-down" aria-label="修改标签" />
      </button>
    }
  `,
  styles: `
    button {
      display: flex;
      gap: 4px;
      align-items: center;
      min-height: 44px;
      color: var(--accent);
    }
  `,
})
export class PatientTypeComponent implements OnChanges {
  private readonly server = inject(ConversationServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();

  @Input({ required: true }) questionDetail!: Conversation;

  userTypeDetail: { type?: string; value?: string } = {};
  userTypeDic: UserType[] = [];

  /**
   * Runs when the parent hands over another conversation object. A change inside the same object
   * doesn't reach the label.
   */
  ngOnChanges(): void {
    const { userType: type, typeValue: value } = this.questionDetail;
    this.userTypeDetail = { type, value };
  }

  async getPatientTypeDic(): Promise<void> {
    const reply = await this.underLoading(() => this.server.userTypes(), { overlay: false, onlyReads: true });
    if (!reply) return;
    // A reply without data keeps the choices loaded before.
    this.userTypeDic = reply.data ?? this.userTypeDic;
    // Keys are compared as text, so a key 2 marks the type '2' as checked. The handler returns
    // nothing, which lets the alert close at once while the update is still running.
    await this.alertUtils.showAlert({
      header: '请选择标签',
      inputs: this.userTypeDic.map(({ dicKey, dicValue }) => ({
        type: 'radio',
        label: dicValue,
        value: dicKey,
        checked: String(dicKey) === String(this.userTypeDetail.type),
      })),
      buttons: ['取消', { text: '确定', handler: (userType: string) => void this.updatePatientType(userType) }],
    });
  }

  private async updatePatientType(userType: string): Promise<void> {
    const { questionDetail } = this;
    // The ids come from the inquiry where there is one, otherwise from the conversation itself.
    const { expertCircleId, patientUserId } = questionDetail.inquiry ?? questionDetail;
    const label = { circleId: expertCircleId, userId: patientUserId, userType };
    const texts = { success: '修改成功', failure: '服务器出错啦~', onlySets: true };
    // Without a result the label is neither read back nor changed on the screen.
    if (!(await this.underLoading(() => this.server.updateUserTypeCircle(label), texts))) return;
    // Read back because the choice gives a key, while the button also needs the text that belongs
    // to it. If this fails, the old label stays visible although the new one has been stored.
    const reply = await this.untilClosed(this.server.userTypeCircle(expertCircleId, patientUserId));
    if (!reply?.data) return;
    this.userTypeDetail = { type: reply.data.userType, value: reply.data.typeValue };
  }
}

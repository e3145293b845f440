import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id, Outcome } from '@core/http/server-reply';

/** An expert community ("智慧社区") as the signed-in user sees it. */
export interface ExpertCircle {
  expertCircleId: number;
  name: string;
  faceUrl: string;
  /** The owner. */
  userId: number;
  userName: string;
}

/** A patient's application to join a community. */
export interface CircleApplication {
  id: number;
  circleId: number;
  /** The community's doctor, who decides. */
  doctorId?: number;
}

/** A patient's move from one community to another. */
export interface ChangeCircleRecord {
  /** What the patient is told. */
  msg: string;
  beforeCircleFaceUrl: string;
  afterCircleFaceUrl: string;
}

@Injectable({ providedIn: 'root' })
export class GroupServer extends ServerApis {
  getCircleDetail(expertCircleId: Id) {
    return this.call<ExpertCircle>('getCircleDetail', { expertCircleId });
  }

  applyCircleDetail(applyCircleId: Id) {
    return this.call<CircleApplication | undefined>('applyCircleDetail', { applyCircleId });
  }

  changeCirclePage(changeCircleRecordId: Id) {
    return this.call<{ info: ChangeCircleRecord } | undefined>('changeCirclePage', { changeCircleRecordId });
  }

  /** Makes the doctor who is logged in a guest of the community. */
  joinAssistant(invitation: { circleDoctorRoleId?: Id; circleId?: Id }) {
    return this.call<Outcome>('joinAssistant', invitation);
  }

  updateInvitedMsgRead() {
    return this.call('updateInvitedMsgRead');
  }

  /** The platform knows every community operation under the name it has here. */
  private call<T>(operation: string, params?: object) {
    return this.reply<T>('POST', 'g', `circle/${operation}`, params);
  }
}

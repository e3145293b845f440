/*
 * Shows one patient, loaded by the user id from the opener and again on each entry, and leads on
 * to the health record or to the questions asked in one community. Both ways on pass the same user
 * id and name the viewer as a doctor.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { clientOrgShow } from '@core/state/client-org';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import type { ViewerRole } from '../../../questions/question';
import { HealthPublic, type PatientDetail } from '../../member';
import { MemberServer } from '../../member.server';

/** A patient with the communities that they have joined. */
@Component({
  selector: 'patient-detail-page',
  imports: [AppSharedModule],
  templateUrl: './patient-detail.page.html',
  styles: `
    ion-avatar {
      width: 48px;
      height: 48px;
      margin-block: 10px;
    }
    p > span {
      white-space: nowrap;
    }
  `,
})
export class PatientDetailPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(MemberServer);
  private readonly clientOrgShow = clientOrgShow();

  readonly userId = this.appNavCtrl.getParams<'group/patient-detail'>()!.userId;
  readonly patient = loaded(() => this.server.patientDetailInfo(this.userId).pipe(map(({ data }) => data)), {
    mayBeClosed: true,
  });

  ionViewWillEnter(): void {
    void this.patient.refresh();
  }

  /**
   * Both conditions must hold: the patient has opened the record, and `clientOrgShow` answers
   * false at the time of the call. `Number` lets the flag arrive as text or as a number.
   */
  mayOpenRecord({ healthPublic }: PatientDetail): boolean {
    return Number(healthPublic) === HealthPublic.Open && !this.clientOrgShow();
  }

  async openRecord(): Promise<void> {
    // The overview expects its parameters wrapped in one `healthRecordPageState` object, with the
    // role as a `UserRoleType`.
    const healthRecordPageState = { healthRecordUserId: this.userId, viewerRoleType: UserRoleType.Doctor };
    await this.appNavCtrl.push('health-record/health-record-overview', { healthRecordPageState });
  }

  async openQuestions(expertCircleId: Id): Promise<void> {
    // This page takes the role as a word instead of the enum; the declared type has the compiler
    // check the spelling.
    const viewerRole: ViewerRole = 'doctor';
    await this.appNavCtrl.push('group/question-detail', { expertCircleId, currentUserId: this.userId, viewerRole });
  }
}

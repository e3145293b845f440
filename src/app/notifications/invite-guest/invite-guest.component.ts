import { Component, Input, type OnInit, inject } from '@angular/core';
import type { ExpertCircle } from '@common-modules/group/communities/community';
import { GroupServer } from '@common-modules/group/group.server';
import { GuestServer } from '@common-modules/group/guests/guest.server';
import { userHasChanged } from '@core/login/session';
import { underLoading } from '@core/overlays/under-loading';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';
import { NoticeChoice } from '../notice-choice';
import type { PushExtras } from '../push-extras';

/** Invites a doctor to be a guest of a community: join at once, or look at the community first. */
@Component({
  selector: 'invite-guest-component',
  imports: [AppSharedModule, NoticeDialogComponent],
  templateUrl: './invite-guest.component.html',
  styleUrl: './invite-guest.component.css',
})
export class InviteGuestComponent implements OnInit {
  private readonly groupServer = inject(GroupServer);
  private readonly guestServer = inject(GuestServer);
  private readonly dialog = inject(IonModalToken);
  private readonly underLoading = underLoading();
  private readonly userHasChanged = userHasChanged();

  @Input() params?: PushExtras;

  informData?: PushExtras;
  circle?: ExpertCircle;

  ngOnInit(): void {
    void this.markReadOnceClosed();
    this.informData = this.params;
    if (!this.informData) return this.close();
    this.groupServer.getCircleDetail(this.informData.circleId ?? '').subscribe({
      next: ({ data }) => (this.circle = data ?? undefined),
      error: () => undefined, // The invitation can be answered without the community's name and picture.
    });
  }

  close(value?: boolean | NoticeChoice): void {
    void this.dialog.dismiss(value);
  }

  navToDetail(): void {
    this.close(NoticeChoice.ShowDetail);
  }

  async join(): Promise<void> {
    const { circleDoctorRoleId, circleId } = this.informData!;
    const join = () => this.guestServer.joinAssistant({ circleDoctorRoleId, circleId });
    const texts = { success: '加入成功', refused: '加入失败', failure: '服务器出错啦~~~' };
    if (await this.underLoading(join, { ...texts, onlySets: true })) this.close(true);
  }

  /** However the user closes it, also by the phone's back key. Looking at the community first is no answer yet. */
  private async markReadOnceClosed(): Promise<void> {
    const { data } = await this.dialog.onWillDismiss();
    if (data === NoticeChoice.ShowDetail || this.userHasChanged()) return;
    this.guestServer.updateInvitedMsgRead().subscribe({ error: () => undefined });
  }
}

import { Component, Input, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { CircleIdentity } from '../../../communities/community';
import type { Assistant } from '../../../guests/guest';
import { GuestServer } from '../../../guests/guest.server';

/** Picks the doctor who is to answer. A dialog that closes with the user id as text, or with nothing. */
@Component({
  selector: 'transfer-doctor-component',
  imports: [AppSharedModule],
  templateUrl: './transfer-doctor.component.html',
})
export class TransferDoctorComponent implements OnInit {
  private readonly server = inject(GuestServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly dialog = inject(IonModalToken);

  @Input() circleId?: Id | null;

  readonly guestList = pagedList(
    (page, keyword: string) =>
      this.server
        .getAssistantList({ circleId: this.circleId ?? null, keyword, ...page })
        .pipe(map(({ data }) => data?.list)),
    { query: '', failure: '服务器出错啦~~' },
  );
  transferId?: string;

  ngOnInit(): void {
    void this.guestList.refresh();
  }

  /** What the doctor is in the community. */
  noteOf({ identity, roleType }: Assistant): string {
    return Number(identity) === CircleIdentity.Owner ? '圈主' : `嘉宾${roleType ?? ''}`;
  }

  /** A search may have taken the doctor who was chosen off the list. */
  submit(): void {
    const isListed = this.guestList.rows.some(({ doctorUserId }) => String(doctorUserId) === this.transferId);
    if (isListed) void this.dialog.dismiss(this.transferId);
    else void this.toastUtils.showToast('您还未选择分配的嘉宾医生');
  }

  dismiss(): void {
    void this.dialog.dismiss();
  }
}

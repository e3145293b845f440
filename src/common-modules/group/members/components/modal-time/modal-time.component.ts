/*
 * Extends a patient's membership of a community by a period chosen from the server's options.
 * Opening starts two independent requests, for the options and for the present end date. `extend`
 * then needs a choice and a confirmation before it saves, and the dialog closes only after a save
 * that succeeded.
 */
import { Component, Input, type OnInit, ViewChild, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { MemberServer } from '../../member.server';

/** Extends a membership. A dialog. */
@Component({
  selector: 'modal-time-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './modal-time.component.html',
})
export class ModalTimeComponent implements OnInit {
  @Input() expertCircleId!: Id;
  @Input() patientUserId!: Id;
  @ViewChild(DialogCardComponent) card!: DialogCardComponent;

  /**
   * Reads `server`, which is declared further down. That works because the function runs at
   * `refresh`, when all fields are set.
   */
  readonly options = loaded(() => this.server.expandTimeSelect().pipe(map(({ data }) => data?.list)));
  /** Of the membership, as it is. */
  end?: string;
  /**
   * Undefined until the user has chosen.
   */
  selectKey?: Id;

  private readonly server = inject(MemberServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();

  /**
   * The options are not awaited, so a slow or failed answer about the end date does not hold them
   * up. Without that answer `end` stays undefined, and extending is still possible.
   */
  async ngOnInit(): Promise<void> {
    void this.options.refresh();
    const present = this.server.getMemberExpandTime(this.patientUserId, this.expertCircleId);
    this.end = (await this.untilClosed(present))?.data?.memberExpiredTime;
  }

  async extend(): Promise<void> {
    const { selectKey, expertCircleId, patientUserId } = this;
    // Compares with undefined rather than testing for a falsy value, so a key of 0 counts as a
    // choice.
    if (selectKey === undefined) {
      void this.toastUtils.showToast('请选择要延长的时间');
      return;
    }
    const question = { header: '确认!', message: '您确定要延长该用户的时长吗？', cancelText: '再想想' };
    if (!(await this.alertUtils.confirm(question))) return;
    const extension = { selectKey, expertCircleId, patientUserId };
    const save = () => this.server.saveExpandTimeSelect(extension);
    // After a failed save the dialog stays open with its choice, ready for another try.
    if (await this.underLoading(save, { success: '延长成功' })) this.card.close();
  }
}

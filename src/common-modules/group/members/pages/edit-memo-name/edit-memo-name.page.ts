/*
 * Lets the doctor change the name kept for one patient. The opener's parameters fill the two
 * fields, and a save sends both to the server, announces `member:update` and then closes the page.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { tap } from 'rxjs';
import { MemberServer } from '../../member.server';

/** The doctor’s name for a patient. */
@Component({
  selector: 'edit-memo-name-page',
  imports: [AppSharedModule],
  templateUrl: './edit-memo-name.page.html',
})
export class EditMemoNamePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(MemberServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly events = inject(AppEvents);
  private readonly underLoading = underLoading();

  readonly patientId: Id;
  memoName: string;

  constructor() {
    const params = this.appNavCtrl.getParams<'group/edit-memo-name'>()!;
    this.patientId = params.patientId;
    // A patient without a name so far starts with an empty field instead of undefined.
    this.memoName = params.memoName ?? '';
  }

  async save(): Promise<void> {
    const { patientId, memoName } = this;
    if (!memoName) {
      void this.toastUtils.showToast('内容不能为空');
      return;
    }
    const saved = () => this.events.publish('member:update');
    // The event goes out as the server's reply passes through, so listeners hear of it before the
    // page is popped; a request that fails emits no value and so announces nothing.
    const save = () => this.server.updateMemoName({ patientId, memoName }).pipe(tap(saved));
    if (await this.underLoading(save, { success: '编辑成功', onlySets: true })) this.appNavCtrl.pop();
  }
}

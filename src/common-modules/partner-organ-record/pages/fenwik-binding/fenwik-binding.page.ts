/*
 * Takes an organ's id, asks the server to link it to the patient from the navigation parameters,
 * and opens the info page with the organ that comes back. Handing the organ over spares that page
 * its first request.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FenwikServer } from '@shared/health-record/server/fenwik.server';

const failure = '服务器出错啦~~~';

/** Links a patient's record to the partner's record of an organ, by the organ's id. */
@Component({
  selector: 'fenwik-binding-page',
  imports: [AppSharedModule],
  templateUrl: './fenwik-binding.page.html',
})
export class FenwikBindingPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  readonly fenwikServer = inject(FenwikServer);
  private readonly underLoading = underLoading();

  readonly patientUserId = this.appNavCtrl.getParams<'fenwik/fenwik-binding'>()?.patientUserId;
  organId = '';
  /** The record is linked. */
  isBinding = false;

  async nextFenwik(): Promise<void> {
    const { organId, patientUserId } = this;
    // An empty id ends here, before any request is made.
    if (!organId) return this.toastUtils.showToast('请填写');
    const call = () => this.fenwikServer.bindingOrganInfo(organId, patientUserId);
    const reply = await this.underLoading(call, { failure, onlySets: true });
    // Without a reply there is nothing to show, and the page stays as it is for another try.
    if (!reply) return;
    const { organInfo: fenwikOrganInfo, msg } = reply.data ?? {};
    // A reply that carries no organ counts as not linked: its own message is shown, or the general
    // one where that is missing or empty.
    if (!fenwikOrganInfo) return this.toastUtils.showToast(msg || failure);
    this.isBinding = true;
    await this.appNavCtrl.push('fenwik/fenwik-info', { fenwikOrganInfo, patientUserId });
  }
}

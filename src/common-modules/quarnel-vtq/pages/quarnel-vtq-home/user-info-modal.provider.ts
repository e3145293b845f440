import { Injectable, inject } from '@angular/core';
import { required } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ModalUtils } from '@core/overlays/modal-utils';
import { whileLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { VtqSetupInfo } from '../../accounts';
import { ModalSetupUserInfoComponent } from '../../components/modal-setup-user-info/modal-setup-user-info.component';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/** Sees to it that the health house knows whom it examines. */
@Injectable({ providedIn: 'root' })
export class UserInfoModalProvider {
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly stateService = inject(StateService);
  private readonly modalUtils = inject(ModalUtils);
  private readonly whileLoading = whileLoading();

  /**
   * Asks the user for what is missing: phone number, birth date and sex. False: the user has not told it. Fails where the
   * server does not say what is missing.
   */
  async checkUserInfo(): Promise<boolean> {
    const check = required(await this.whileLoading(this.server.checkUserInfo()));
    if (check.checkResultFlag) return true;

    const { phone, gender, birthday: birth } = check;
    const saved = await this.modalUtils.openDialog<VtqSetupInfo>(ModalSetupUserInfoComponent, { phone, gender, birth });
    if (!saved) return false;
    const user = this.stateService.getState(userDetailInfoState.stateName);
    this.stateService.updateState(userDetailInfoState.stateName, { ...user, phone: saved.phone });
    return true;
  }
}

/*
 * Guards the way to the form for a new community by the state of the doctor's verification. The
 * outer function collects its services and has to run in an injection context, such as a field
 * initializer; the function it returns can be called at any later time.
 */
import { inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { AuthenticationState, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';

/** Opens the form for a new community, or tells a doctor whose verification is not done yet why not. */
export function openCreateGroup(): (toastDuration?: number) => Promise<unknown> {
  const appNavCtrl = inject(AppNavController);
  const toastUtils = inject(ToastUtils);
  const stateService = inject(StateService);

  return (toastDuration) => {
    // Read at each call, so a verification finished in the meantime counts.
    const { authentication } = stateService.getState(userDetailInfoState.stateName);
    const { NotVerified, Failed, Verifying } = AuthenticationState;
    // Not verified and failed share one message, since both call for completing the details. A
    // state that matches none of the three codes goes on to the form.
    if (isCode(authentication, NotVerified, Failed)) return toastUtils.showToast('请先完善认证信息', toastDuration);
    if (isCode(authentication, Verifying)) return toastUtils.showToast('您尚在认证中', toastDuration);
    return appNavCtrl.push('group/create-group');
  };
}

import { inject } from '@angular/core';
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
    const { authentication } = stateService.getState(userDetailInfoState.stateName);
    switch (authentication) {
      case AuthenticationState.NotVerified:
      case AuthenticationState.Failed:
        return toastUtils.showToast('请先完善认证信息', toastDuration);
      case AuthenticationState.Verifying:
        return toastUtils.showToast('您尚在认证中', toastDuration);
      default:
        return appNavCtrl.push('group/create-group');
    }
  };
}

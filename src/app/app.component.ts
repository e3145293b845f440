import { Component, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { LoginState, loginState } from '@core/login/login-state';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { BackButtonFixer } from '@core/navigation/back-button-fixer';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { AppLoginProvider } from './login/app-login-provider';

@Component({
  selector: 'app-root',
  standalone: false,
  template: '<ion-app><ion-router-outlet /></ion-app>',
})
export class AppComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly appLoginProvider = inject(AppLoginProvider);

  constructor() {
    console.log('env: ', inject(ENVIRONMENT));
    inject(BackButtonFixer).init(location.href);
    void this.initializeApp();
  }

  /** The start sequence. It catches nothing: a step that fails is printed, and the later steps do not run. */
  async initializeApp(): Promise<void> {
    const phone = phoneBridge();
    await phone.ready();
    await phone.statusBar.styleDefault();
    await phone.splashScreen.hide();
    this.stateService.updateState(orgInfoState.stateName, { orgId: OrgId.Civoran });
    this.stateService.subscribeState(loginState.stateName).subscribe(({ state }) => {
      if (state === LoginState.NotLoggedIn) void this.appLoginProvider.showLoginModal();
    });
    console.log('Default OrgId: ', OrgId.Civoran);
    await this.appNavCtrl.replace('tabs-civoran');
  }
}

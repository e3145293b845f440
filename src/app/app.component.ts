import { Component, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { ErudaDebug } from '@core/debug/eruda-debug';
import { ENVIRONMENT } from '@core/environment/environment';
import { LoginState, loginState } from '@core/login/login-state';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { BackButtonFixer } from '@core/navigation/back-button-fixer';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { AppLoginProvider } from './login/app-login-provider';

@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet],
  template: '<ion-app><ion-router-outlet /></ion-app>',
})
export class AppComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly appLoginProvider = inject(AppLoginProvider);
  private readonly calendarUtils = inject(CalendarUtils);

  constructor() {
    console.log('env: ', inject(ENVIRONMENT));
    inject(BackButtonFixer).init(location.href);
    void inject(ErudaDebug).init();
    void this.initializeApp();
  }

  /** The start sequence. It catches nothing: a step that fails is printed, and the later steps do not run. */
  async initializeApp(): Promise<void> {
    const phone = phoneBridge();
    await phone.ready();
    await phone.statusBar.styleDefault();
    await phone.splashScreen.hide();
    this.stateService.updateState(orgInfoState.stateName, { orgId: OrgId.Civoran });
    this.stateService.subscribeState(loginState.stateName).subscribe(async ({ state }) => {
      if (state !== LoginState.NotLoggedIn) return;
      await this.appLoginProvider.showLoginModal();
      await this.initCalendar();
    });
    console.log('Default OrgId: ', OrgId.Civoran);
    await this.appNavCtrl.replace('tabs-civoran');
  }

  /** The phone's calendar holds the reminders of whoever has just logged in, and nobody else's. */
  async initCalendar(): Promise<void> {
    console.log('登陆进入初始化日历');
    await this.calendarUtils.deleteMedicineReminderCalendar();
    this.calendarUtils.initMedicineReminderCalendar();
  }
}

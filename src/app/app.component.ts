import { NgComponentOutlet } from '@angular/common';
import { Component, type Type, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { ErudaDebug } from '@core/debug/eruda-debug';
import { lazyCode } from '@core/timing/lazy-code';
import { untilLoaded } from '@core/timing/until-loaded';
import { whenIdle } from '@core/timing/when-idle';
import { ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { accountChoice } from '@core/login/relative-in-use.component';
import { LoginState, loginState } from '@core/login/login-state';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { Session, userEnters } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { BackButtonFixer } from '@core/navigation/back-button-fixer';
import { PageOutletComponent } from '@core/navigation/page-outlet.component';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { OwnStorage } from '@core/state/own-storage';
import { StateService } from '@core/state/state.service';
import { IonApp } from '@ionic/angular/ion-app';
import { Platform } from '@ionic/angular/platform';
import { ALREADY_LATEST, type VersionCheck, VersionUtil } from '@core/version/version-util';
import { isAndroid, phoneBridge } from '@phone-bridge/phone-bridge';
import { filter, firstValueFrom } from 'rxjs';
import { HOME } from './home-address';
import { AppLoginProvider } from './login/app-login-provider';
import { followOtherTabs } from './login/other-tabs';
import { NotificationProvider } from './notifications/notification-provider';
import { openDirectly } from './open-directly';
import { sharedLink } from './shared-link';

@Component({
  selector: 'app-root',
  imports: [IonApp, NgComponentOutlet, PageOutletComponent],
  template: `
    <ion-app>
      <ion-router-outlet [inert]="loginStateProvider.isUserUnknown" />
      @if (loginStateProvider.isUserUnknown) {
        <ng-container [ngComponentOutlet]="unknownUser" />
      }
    </ion-app>
  `,
})
export class AppComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  readonly loginStateProvider = inject(LoginStateProvider);
  private readonly appLoginProvider = inject(AppLoginProvider);
  private readonly calendarUtils = inject(CalendarUtils);
  private readonly notificationProvider = inject(NotificationProvider);
  private readonly ownStorage = inject(OwnStorage);
  private readonly versionUtil = inject(VersionUtil);
  private readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly chooseAccount = accountChoice();
  private askedBackOn = '';
  /** Hardly anybody sees it, so it does not come with the first screen; but it must be there without a network. */
  unknownUser: Type<unknown> | null = null;

  constructor() {
    console.log('env: ', inject(ENVIRONMENT));
    inject(BackButtonFixer).init(location.href);
    void inject(ErudaDebug).init();
    void untilLoaded(
      lazyCode(() => import('./login/unknown-user.component')),
      () => undefined,
    ).then((file) => (this.unknownUser = file.UnknownUserComponent));
    // A calendar that refuses has been logged.
    userEnters().subscribe(() => void this.initCalendar().catch(() => undefined));
    followOtherTabs();
    inject(Session).relativeLost.subscribe(() => void this.returnToOwnAccount());
    inject(Platform).resume.subscribe(() => {
      void this.loginStateProvider.followVerification();
      void this.askBack();
    });
    void this.initializeApp();
  }

  /** The start sequence. It catches nothing: a step that fails is printed, and the later steps do not run. */
  async initializeApp(): Promise<void> {
    const phone = phoneBridge();
    await phone.ready();
    await phone.statusBar.styleDefault();
    await phone.splashScreen.hide();
    // Without a push service the app does without notifications.
    this.notificationProvider.init().catch((error) => console.warn('AppComponent.initializeApp', error));
    this.stateService.updateState(orgInfoState.stateName, { orgId: OrgId.Civoran });
    this.loginStateProvider.forgetFormerUser();
    const link = sharedLink(location.search);
    if (link && !link.needsLogin) return void (await this.appNavCtrl.replace(link.address, link.params));
    this.stateService.subscribeState(loginState.stateName).subscribe(({ state }) => {
      if (state === LoginState.LoggedIn) void this.completeUser();
      else void this.appLoginProvider.showLoginModal();
    });
    console.log('Default OrgId: ', OrgId.Civoran);
    await this.appNavCtrl.replace(HOME);
    if (link) void this.appNavCtrl.push(link.address, link.params);
    void openDirectly(this.appNavCtrl);
    this.notificationProvider.homeOpened();
    await whenIdle();
    this.ownStorage.tidyUp();
    this.latestVersionDialog();
    this.calendarUtils.keepUpToDate();
    for (const part of [this.appNavCtrl, this.alertUtils, this.actionSheetUtils, this.toastUtils]) await part.prepare();
    await this.askBack();
  }

  /** Who acts for a relative comes back before the phone falls silent about the own medicines. Asked once a day. */
  private async askBack(): Promise<void> {
    const today = new Date().toDateString();
    if (!this.calendarUtils.areOwnCallsEnding || this.askedBackOn === today) return;
    this.askedBackOn = today;
    const message = `${this.calendarUtils.ownCalls}。切换回自己的账户，手机才会继续提醒您用药。`;
    const question = { message, cancelText: '稍后', okText: '去切换', isOfApp: true };
    if (await this.alertUtils.confirm(question)) await this.chooseAccount();
  }

  /** A login may have come without the user's details. With them, the pages hear of it once more. */
  private async completeUser(): Promise<void> {
    await this.loginStateProvider.user().catch((error) => console.warn('AppComponent.completeUser', error));
  }

  /** What was on the screen was the relative's, and would go on in the user's name. */
  private async returnToOwnAccount(): Promise<void> {
    await this.appNavCtrl.startOver(HOME);
    // They may take several tries, which the cover over the pages offers.
    const details = this.stateService.subscribeState(userDetailInfoState.stateName);
    const { name } = await firstValueFrom(details.pipe(filter(({ userId }) => userId !== undefined)));
    await this.alertUtils.showAlert({ message: `当前账户：${name}` });
  }

  /** Offers a newer version, on Android only: elsewhere the phone's own store updates the app. */
  latestVersionDialog(): void {
    const address = settings.serverBaseAddresses.c;
    const offer = ({ lastVersion }: VersionCheck) => {
      if (lastVersion || !isAndroid()) return;
      this.versionUtil.checkAppUpdate(
        address,
        ({ code }) => code === ALREADY_LATEST && console.log('您当前的版本号已经是最新'),
        () => void this.toastUtils.showToast('更新失败'),
      );
    };
    // Without an answer from the server there is nothing to offer, and no need to tell the user.
    this.versionUtil.isLatestVersion(address).subscribe({ next: offer, error: () => undefined });
  }

  /** The phone's calendar holds the reminders of whoever has logged in last, and of the relative whose account is in use. */
  async initCalendar(): Promise<void> {
    console.log('登陆进入初始化日历');
    await this.calendarUtils.deleteMedicineReminderCalendar();
    this.calendarUtils.initMedicineReminderCalendar();
  }
}

import { Injectable, inject } from '@angular/core';
import type { LoginReply } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonModalToken } from '@ionic/angular/ion-modal-token';

/** What the dialog's pages hand on from the login to its completion. */
export interface OpenLogin {
  loginResponse?: LoginReply;
  /** The form of a phone login or a registration. */
  formData?: { phone: number | string };
}

/** The first tab of the shell that the app opens. */
const HOME = 'civoran-app-home';

/** The end of every login, on whichever page of the dialog it comes. */
@Injectable()
export class LoginCompletion {
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly dialog = inject(IonModalToken);

  /**
   * For a login that goes on with further questions. The session is the new account's already: should it lapse while
   * the user thinks, its renewal must not bring back the one who used the app before, and give him the answers.
   */
  keepIdentity(loginResponse: LoginReply): void {
    this.forgetOtherUser(loginResponse);
    this.saveIdentity(loginResponse);
  }

  /**
   * Whoever hears of the login reads the user's details, so they are fetched first. A login that does not wait for them
   * is announced once more when they have come.
   */
  async complete({ loginResponse, formData }: OpenLogin, waitForDetails = true): Promise<void> {
    if (loginResponse) this.forgetOtherUser(loginResponse);
    if (waitForDetails) await this.loginStateProvider.initUserDetailInfo();
    if (loginResponse) this.saveIdentity(loginResponse);
    if (formData) this.loginStateProvider.savePhoneLoginForm(String(formData.phone));
    this.loginStateProvider.updateLoginState();
    void this.dialog.dismiss();
    if (!waitForDetails) void this.loginStateProvider.completeLogin();
  }

  /**
   * The pages stay open below the dialog, for whoever comes back. Another account starts at the home: they are about the
   * one before, and it must neither read nor change them.
   */
  private forgetOtherUser({ unionId }: LoginReply) {
    const isOther = this.loginStateProvider.forgetOtherUser(unionId);
    if (isOther && !this.appNavCtrl.getCurrentUrlSegments().endsWith(HOME)) this.appNavCtrl.back(HOME);
  }

  private saveIdentity({ unionId, openId }: LoginReply) {
    this.loginStateProvider.saveUnionIdState({ mainUnionId: unionId, roleUnionId: unionId, openId });
  }
}

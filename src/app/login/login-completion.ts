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

/** Completes every login, whichever page of the dialog it ends on. */
@Injectable()
export class LoginCompletion {
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly dialog = inject(IonModalToken);

  /**
   * For a login that goes on with further questions. The session already belongs to the new account: if it lapses while
   * the user is still answering, its renewal must not log the previous user in again and give them the answers.
   */
  keepIdentity(loginResponse: LoginReply): void {
    this.forgetOtherUser(loginResponse);
    this.saveIdentity(loginResponse);
  }

  /**
   * Pages read the user's details as soon as they hear of the login, so the details are fetched first. A login that does
   * not wait for them is announced once more when they have come.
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
   * The pages below the dialog stay open for a user who logs in again. Another account starts at the home: those pages
   * show the previous user's data, which it must neither read nor change.
   */
  private forgetOtherUser({ unionId }: LoginReply) {
    const isOther = this.loginStateProvider.forgetOtherUser(unionId);
    if (isOther && !this.appNavCtrl.getCurrentUrlSegments().endsWith(HOME)) this.appNavCtrl.back(HOME);
  }

  private saveIdentity({ unionId, openId }: LoginReply) {
    this.loginStateProvider.saveUnionIdState({ mainUnionId: unionId, roleUnionId: unionId, openId });
  }
}

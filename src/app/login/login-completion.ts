import { Injectable, inject } from '@angular/core';
import { HOME } from '../home-address';
import type { LoginReply } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { Session } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';

/** What the dialog's pages hand on from the login to its completion. */
export interface OpenLogin {
  loginResponse?: LoginReply;
  /** The form of a phone login or a registration. */
  formData?: PhoneForm;
}

interface PhoneForm {
  phone: number | string;
}

/** Completes every login, whichever page of the dialog it ends on. */
@Injectable()
export class LoginCompletion {
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly session = inject(Session);
  private readonly appNavCtrl = inject(AppNavController);

  /** Pages read the user's details as soon as they hear of the login, so the details are fetched first. */
  async complete(formData?: PhoneForm): Promise<void> {
    await this.loginStateProvider.initUserDetailInfo();
    await this.enter(formData);
  }

  /** Goes on without the details, which have changed with the choice of the role. Pages hear of them when they come. */
  completeWithNewRole(formData?: PhoneForm): Promise<void> {
    this.loginStateProvider.forgetUserDetailInfo();
    return this.enter(formData);
  }

  /** A user who logs in again goes on where the session ended. Another one finds nothing of the former user's. */
  private async enter(formData?: PhoneForm): Promise<void> {
    if (formData) this.loginStateProvider.savePhoneLoginForm(String(formData.phone));
    const isOther = this.session.enter();
    if (isOther) await this.appNavCtrl.startOver(HOME);
    this.loginStateProvider.updateLoginState();
    if (!isOther) this.appNavCtrl.reenter();
  }
}

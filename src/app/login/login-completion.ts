import { Injectable, inject } from '@angular/core';
import type { LoginReply } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { Session } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonModalToken } from '@ionic/angular/ion-modal-token';

/** What the dialog's pages hand on from the login to its completion. */
export interface OpenLogin {
  loginResponse?: LoginReply;
  /** The form of a phone login or a registration. */
  formData?: PhoneForm;
}

interface PhoneForm {
  phone: number | string;
}

/** The first tab of the shell that the app opens. */
const HOME = 'civoran-app-home';

/** Completes every login, whichever page of the dialog it ends on. */
@Injectable()
export class LoginCompletion {
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly session = inject(Session);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly dialog = inject(IonModalToken);

  /** Whose pages lie below the dialog. */
  private readonly formerOwner = this.session.owner;

  /** Pages read the user's details as soon as they hear of the login, so the details are fetched first. */
  async complete(formData?: PhoneForm): Promise<void> {
    await this.loginStateProvider.initUserDetailInfo();
    this.enter(formData);
  }

  /** Goes on without the details, which have changed with the choice of the role. Pages hear of them when they come. */
  completeWithNewRole(formData?: PhoneForm): void {
    this.loginStateProvider.forgetUserDetailInfo();
    this.enter(formData);
  }

  private enter(formData?: PhoneForm) {
    // The pages below the dialog stay for a user who logs in again. Another one must neither read nor change what they
    // show.
    const isOther = this.session.owner !== this.formerOwner;
    if (isOther && !this.appNavCtrl.getCurrentUrlSegments().endsWith(HOME)) this.appNavCtrl.back(HOME);
    if (formData) this.loginStateProvider.savePhoneLoginForm(String(formData.phone));
    this.loginStateProvider.updateLoginState();
    void this.dialog.dismiss();
  }
}

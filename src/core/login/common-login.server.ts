import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { CHANGES_SESSION } from '@core/http/request-marks';
import { ServerApis } from '@core/http/server-apis';
import { RequestFailure, type ServerReply } from '@core/http/server-reply';
import { firstValueFrom } from 'rxjs';
import type { UserDetailInfo, UserRoleType } from './user-detail-info';

/** What a login answers, beside the envelope's own fields. */
export interface LoginReply extends ServerReply {
  unionId: string;
  openId: string;
  roleType: UserRoleType;
  /** Only after a WeChat login: whether the account is bound to WeChat and to a phone number. */
  bindWechat?: boolean;
  bindPhone?: boolean;
}

export interface PhoneLoginForm {
  phone: string;
  password: string;
}

/** Registers an account, or binds a phone number to a WeChat account. */
export interface RegistrationForm {
  name: string;
  phone: number | string;
  password: string;
  verificationCode: string;
}

@Injectable({ providedIn: 'root' })
export class CommonLoginServerApis extends ServerApis {
  private readonly environment = inject(ENVIRONMENT);
  private readonly changesSession = new HttpContext().set(CHANGES_SESSION, true);

  /** Never rejects: a failed login arrives as the failure itself, which has no `httpCode`. */
  async phoneLogin({ phone, password }: PhoneLoginForm): Promise<LoginReply | RequestFailure> {
    try {
      const reply = this.reply('POST', 'e', 'phoneLogin', { phone, password }, this.changesSession);
      return (await firstValueFrom(reply)) as LoginReply;
    } catch (error) {
      return RequestFailure.of(error);
    }
  }

  appFastLoginWithUnionId(unionId: string, origin?: string): Promise<LoginReply> {
    return this.appFastLogin({ unionId, origin });
  }

  appFastLoginWithCode(code: string, origin?: string): Promise<LoginReply> {
    return this.appFastLogin({ code, origin, platform: this.environment.platform.buildTarget });
  }

  registerUser(form: RegistrationForm) {
    return this.reply<Partial<LoginReply>>('POST', 'h', 'registerUser', form, this.changesSession);
  }

  confirmUserInfo(form: RegistrationForm) {
    return this.reply('POST', 'h', 'user/confirmInfo', form);
  }

  bindRoleType(roleType: UserRoleType) {
    return this.reply('POST', 'h', 'user/bindRoleType', { roleType });
  }

  sendVerificationCode(phone: number | string) {
    return this.reply<SentCode>('PUT', 'h', 'message/sendVerificationCode', { phone });
  }

  sendVerificationCodeForPassword(phone: number | string) {
    return this.reply<SentCode>('PUT', 'h', 'message/sendVerificationCodeForPassword', { phone });
  }

  changePassword(form: Omit<RegistrationForm, 'name'>) {
    return this.reply('POST', 'h', 'user/changePassword', form);
  }

  userDetailInfo() {
    return this.data<UserDetailInfo & MessagingSecret>('POST', 'h', 'user/userDetailInfo');
  }

  logout() {
    return this.reply('POST', 'h', 'logout', {}, this.changesSession);
  }

  private async appFastLogin(params: object): Promise<LoginReply> {
    const reply = this.reply('POST', 'e', 'appFastLogin', params, this.changesSession);
    return (await firstValueFrom(reply)) as LoginReply;
  }
}

/** Goes with the details of the signed-in user. The app asks for it when it is needed, and stores it nowhere. */
interface MessagingSecret {
  /** Of the user's account in the messaging service, which `jmessageUsername` names. */
  jmessagePassword?: string;
}

/** The answer to a request for an SMS code: a non-empty `verificationCode` says that one was sent. */
export interface SentCode {
  verificationCode?: string;
  msg?: string;
}

/*
 * Asks for a person's reports and passes them to the list page. On the first entry the server is
 * asked whether the WeChat id is bound to a record. If it is, the id alone makes the query;
 * otherwise identity number, phone and SMS code must be filled in first. All requests run through
 * the same loading helper, which also tells the user the outcome, so the methods here only look at
 * whether a reply came back.
 */
import { Component, inject } from '@angular/core';
import { isCodeZero } from '@core/http/server-reply';
import { unionIdState } from '@core/login/login-state';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { SmsCodeRowComponent } from '@shared/forms/sms-code-row.component';
import { map } from 'rxjs';
import { type MedicalReportQuery, MedicalReportServerApis } from '../../medical-report.server';

/** Finds the reports of a person's physical examinations. Whose WeChat id is bound to a record need not say who they are. */
@Component({
  selector: 'medical-report-home-page',
  imports: [AppSharedModule, SmsCodeRowComponent],
  templateUrl: './medical-report-home.page.html',
})
export class MedicalReportHomePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly medicalReportServerApis = inject(MedicalReportServerApis);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  /**
   * Read once at construction; a missing id becomes an empty string.
   */
  private readonly openId = inject(StateService).getState(unionIdState.stateName).mainOpenId ?? '';
  /** Missing until the server has been asked. */
  isBindSys?: boolean;
  /** The identity number. */
  sfzh = '';
  phone = '';
  code = '';

  readonly secondsText = (seconds: number) => `${seconds}s`;
  readonly getCode = () => this.getCodeByKeyword();

  /**
   * Parameters only fill the form in advance, and the user can still change them.
   */
  constructor() {
    const { sfzh, phone } = this.appNavCtrl.getParams<'medical-report/medical-report-home'>() ?? {};
    if (sfzh) this.sfzh = sfzh;
    if (phone) this.phone = phone;
  }

  ionViewWillEnter(): void {
    // Ionic calls this again on the way back to the page, and the check must not run twice.
    if (this.isBindSys === undefined) void this.isBindHealthRecordUser();
  }

  async isBindHealthRecordUser(): Promise<void> {
    // Set before the request, so that a second entry meanwhile does not ask again and a query
    // meanwhile demands the form.
    this.isBindSys = false;
    const check = () =>
      this.medicalReportServerApis
        .isBindHealthRecordUserAnon(this.openId)
        .pipe(map((data) => !!data && isCodeZero(data)));
    // A failure gives no result, which becomes false: the person is then treated as not bound and
    // can still use the form.
    this.isBindSys = !!(await this.underLoading(check, { failure: '服务器出错', onlyReads: true }));
  }

  /** Says whether a code is on its way. */
  async getCodeByKeyword(): Promise<boolean> {
    const { sfzh: keyword, phone } = this;
    // Without an identity number and a phone no SMS is requested, and false tells the caller that
    // no code is coming.
    if (!this.formChecks.pass(this.personChecks())) return false;
    const sent = await this.underLoading(() => this.medicalReportServerApis.getCodeByKeywordAnon({ keyword, phone }), {
      success: '已发送',
      refused: '获取验证码失败',
      failure: '服务器出错啦~~',
      onlyReads: true,
    });
    return !!sent;
  }

  async getReportList(): Promise<void> {
    const { openId, sfzh: keyword, phone, code: verificationCode } = this;
    // Enough for a bound id; the personal fields are added only after the form has passed its
    // checks.
    let query: MedicalReportQuery = { openId };
    if (!this.isBindSys) {
      if (!this.formChecks.pass([...this.personChecks(), [verificationCode, '请输入验证码']])) return;
      query = { openId, keyword, phone, verificationCode };
    }
    const reply = await this.underLoading(() => this.medicalReportServerApis.getReportWechaListAnon(query), {
      refused: '没有查询到相关报告',
      failure: '服务器出错',
      onlyReads: true,
    });
    // A refusal or failure leaves the user here, with the message already told. The data may be
    // missing, and the list page copes with that.
    if (reply) await this.appNavCtrl.push('medical-report/medical-report-list', { reportList: reply.data });
  }

  navToNutritionalAssessment() {
    return this.appNavCtrl.startModule('nutritional-assessment');
  }

  /**
   * Shared by the SMS request and the query, so both demand the same fields.
   */
  private personChecks() {
    return [
      [this.sfzh, '请输入身份证号'],
      [this.phone, '请输入手机号'],
    ] as const;
  }
}

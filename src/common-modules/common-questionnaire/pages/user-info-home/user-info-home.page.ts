import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { OwnStorage } from '@core/state/own-storage';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { CommonServer } from '@shared/questionnaires/common.server';
import { LastRegisteredComponent } from '../../components/last-registered.component';
import type { QuestionnaireTemplate } from '../../modules/kelmora/kelmora-questionnaire.server';
import { personByIdentityNumber } from './identity-number';

/** The resident who is being screened. Stays on the phone until the questionnaire has been sent. */
export interface Respondent {
  name: string;
  idCode: string;
  phoneNo: string;
  gender: string;
  birthday: string;
}

const nobody = (): Respondent => ({ name: '', idCode: '', phoneNo: '', gender: '', birthday: '' });

/** Registers the person whom a screening's questionnaire is about. */
@Component({
  selector: 'user-info-home-page',
  imports: [AppSharedModule, LastRegisteredComponent],
  templateUrl: './user-info-home.page.html',
  styles: `
    ion-radio-group {
      display: flex;
      gap: var(--gap-large);
    }
  `,
})
export class UserInfoHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(CommonServer);
  private readonly ls = inject(OwnStorage);
  private readonly alertUtils = inject(AlertUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly template = this.appNavCtrl.getParams<QuestionnaireTemplate & object>()!;
  form = this.unfinished ?? nobody();
  readonly today = new Date();

  /** The resident whose questionnaire has been begun and not sent. */
  get unfinished(): Respondent | null {
    return this.ls.getItem<Respondent>('userInfoHomeData');
  }

  registerNext(): void {
    this.ls.removeItem('userInfoHomeData');
    this.form = nobody();
  }

  deriveFromIdCode(): void {
    this.dropLast();
    Object.assign(this.form, personByIdentityNumber(this.form.idCode));
  }

  async next(): Promise<void> {
    const { name, idCode, phoneNo, gender, birthday } = this.form;
    if (!this.formChecks.pass([[name && idCode && phoneNo && gender && birthday, '请完整输入用户信息']])) return;
    if (!(await this.isSurePerson())) return;
    // The form stays open to the user meanwhile.
    const respondent = { ...this.form };
    const stored = await this.underLoading(() => this.server.updateUserInfo(respondent), { overlay: false });
    if (!stored) return;
    // What follows asks about this person, and must not find the one before.
    this.ls.setItem('authorInfoId', stored.authorInfoId);
    this.ls.setItem('userInfoHomeData', respondent);
    await this.appNavCtrl.push('common-questionnaire/kelmora/km-consent', {
      templateId: this.template.id,
      templateName: this.template.name,
    });
  }

  /** Another identity number is another resident: nothing that is left of the last one may be sent for them. */
  private dropLast(): void {
    const { form, unfinished } = this;
    if (!unfinished || !form.idCode || form.idCode === unfinished.idCode) return;
    for (const field of Object.keys(nobody()) as (keyof Respondent)[]) {
      if (form[field] === unfinished[field]) form[field] = '';
    }
    this.ls.removeItem('userInfoHomeData');
  }

  /** The answers that have been given belong to the identity number. */
  private async isSurePerson(): Promise<boolean> {
    const { form, unfinished } = this;
    if (!unfinished || form.idCode !== unfinished.idCode || form.name === unfinished.name) return true;
    const message = `这个身份证号登记的是${unfinished.name}。${form.name}是同一个人吗？`;
    return this.alertUtils.confirm({ message, okText: '是，改姓名', cancelText: '不是' });
  }
}

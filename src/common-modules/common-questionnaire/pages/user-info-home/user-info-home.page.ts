import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { BaseLocalStorage } from '@core/state/local-storage';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { CommonServer } from '@shared/questionnaires/common.server';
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

/** Registers the person whom a screening's questionnaire is about. */
@Component({
  selector: 'user-info-home-page',
  imports: [AppSharedModule],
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
  private readonly ls = inject(BaseLocalStorage);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly template = this.appNavCtrl.getParams<QuestionnaireTemplate & object>()!;
  readonly form = this.ls.getItem<Respondent>('userInfoHomeData') ?? {
    name: '',
    idCode: '',
    phoneNo: '',
    gender: '',
    birthday: '',
  };
  readonly today = new Date();

  deriveFromIdCode(): void {
    Object.assign(this.form, personByIdentityNumber(this.form.idCode));
  }

  async next(): Promise<void> {
    const { name, idCode, phoneNo, gender, birthday } = this.form;
    if (!this.formChecks.pass([[name && idCode && phoneNo && gender && birthday, '请完整输入用户信息']])) return;
    const stored = await this.underLoading(() => this.server.updateUserInfo(this.form), { overlay: false });
    if (!stored) return;
    // What follows asks about this person, and must not find the one before.
    this.ls.setItem('authorInfoId', stored.authorInfoId);
    this.ls.setItem('userInfoHomeData', this.form);
    await this.appNavCtrl.push('common-questionnaire/kelmora/km-consent', {
      templateId: this.template.id,
      templateName: this.template.name,
    });
  }
}

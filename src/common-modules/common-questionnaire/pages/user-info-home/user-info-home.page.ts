import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { OwnStorage } from '@core/state/own-storage';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { CommonServer } from '@shared/questionnaires/common.server';
import { QuestionnaireDrafts, SCREENING_DRAFT } from '../../questionnaire/questionnaire-draft';
import { askWhose } from '../../questionnaire/same-person';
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
  imports: [AppSharedModule],
  templateUrl: './user-info-home.page.html',
})
export class UserInfoHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(CommonServer);
  private readonly ls = inject(OwnStorage);
  private readonly drafts = inject(QuestionnaireDrafts);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();
  private readonly askWhose = askWhose();

  readonly template = this.appNavCtrl.getParams<'common-questionnaire/user-info-home'>()!;
  readonly form = this.unfinished ?? nobody();
  readonly today = new Date();

  /** The resident whose questionnaire has been begun and not sent. */
  get unfinished(): Respondent | null {
    return this.ls.getItem<Respondent>('userInfoHomeData');
  }

  deriveFromIdCode(): void {
    Object.assign(this.form, personByIdentityNumber(this.form.idCode));
  }

  async next(): Promise<void> {
    if (!this.isComplete()) return;
    const last = this.unfinished;
    const whose = last ? await this.askWhose(last, this.form) : 'next';
    if (!whose) return;
    if (last && whose === 'next') {
      this.dropLast(last);
      if (!this.isComplete()) return;
    }
    const respondent = { ...this.form };
    const stored = await this.underLoading(() => this.server.updateUserInfo(respondent), { onlySets: true });
    if (!stored) return;
    if (last && whose === 'last') this.drafts.correct(SCREENING_DRAFT, last, respondent);
    // What follows asks about this person, and must not find the one before.
    this.ls.keepItem('authorInfoId', stored.authorInfoId);
    this.ls.setItem('userInfoHomeData', respondent);
    await this.appNavCtrl.push('common-questionnaire/kelmora/km-consent', {
      templateId: this.template.id,
      templateName: this.template.name,
    });
  }

  private isComplete(): boolean {
    const { name, idCode, phoneNo, gender, birthday } = this.form;
    return this.formChecks.pass([[name && idCode && phoneNo && gender && birthday, '请完整输入用户信息']]);
  }

  /** Nothing that is left of the last resident may be sent for the next one. */
  private dropLast(last: Respondent): void {
    const { form } = this;
    for (const field of Object.keys(last) as (keyof Respondent)[]) {
      if (form[field] === last[field]) form[field] = '';
    }
    this.deriveFromIdCode();
    this.ls.removeItem('userInfoHomeData');
  }
}

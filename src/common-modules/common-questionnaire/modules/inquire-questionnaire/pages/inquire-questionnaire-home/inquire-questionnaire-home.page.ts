/*
 * Asks in which role somebody searches and hands the choice to the login page, which picks its
 * required fields and its request by it.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { InquireRoleType } from '../../inquire-questionnaire.server';

@Component({
  selector: 'inquire-questionnaire-home-page',
  imports: [AppSharedModule],
  templateUrl: './inquire-questionnaire-home.page.html',
  styleUrl: './inquire-questionnaire-home.page.css',
})
export class InquireQuestionnaireHomePage {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * A template sees only the members of its component, so the enum has to be one of them to be
   * named there.
   */
  readonly InquireRoleType = InquireRoleType;

  async itemSelected(roleType: InquireRoleType): Promise<void> {
    await this.appNavCtrl.push('common-questionnaire/inquire-questionnaire/inquire-questionnaire-login', { roleType });
  }
}

/*
 * Offers the templates of the screening and opens one once a staff member is known. Each entry to
 * the page reads the kept staff member anew. With one at hand, itemSelected opens the template at
 * once; otherwise presentAlert asks for a number, getKelmoraStaffNoByStaffNo checks it with the
 * server and keeps the result, and the same template then opens.
 */
import { Component, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { OwnStorage } from '@core/state/own-storage';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { CommonServer } from '@shared/questionnaires/common.server';
import { HmModuleType } from '@shared/questionnaires/questionnaire-enums';
import { KelmoraQuestionnaireServer, type QuestionnaireTemplate, type Staff } from '../../kelmora-questionnaire.server';

/** Where the staff of a town's screening choose a questionnaire for the next resident. */
@Component({
  selector: 'kelmora-home-page',
  imports: [AppSharedModule],
  templateUrl: './kelmora-home.page.html',
  styles: `
    .title {
      display: block;
      width: 100%;
    }
    .muted {
      text-align: center;
    }
  `,
})
export class KelmoraHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly commonServer = inject(CommonServer);
  private readonly server = inject(KelmoraQuestionnaireServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly ls = inject(OwnStorage);
  private readonly underLoading = underLoading();

  readonly production = inject(ENVIRONMENT).production;
  readonly templates = loaded(() =>
    this.server.findHmQuestionnaireTemplateList({ pageNum: 1, pageSize: 20, hmModuleType: HmModuleType.Kelmora }),
  );
  /** Whether the signed-in user has answered a questionnaire before, for whoever tests the programme. */
  readonly respondent = loaded(() => this.commonServer.getUserInfo(), { failure: '' });
  staff: Staff | null = null;

  ionViewWillEnter(): void {
    // Ionic keeps a page alive under those pushed on top of it, so this hook, unlike the
    // constructor, runs again on return and picks up a sign-in made since.
    this.staff = this.ls.getItem<Staff>('staff');
    // Templates are fetched until they are there, then left alone; respondent is asked for on each
    // entry, since a questionnaire may have been answered meanwhile.
    if (!this.templates.isThere) void this.templates.refresh();
    void this.respondent.refresh();
  }

  async itemSelected(template: QuestionnaireTemplate): Promise<void> {
    if (this.staff) await this.open(template);
    else await this.presentAlert(template);
  }

  async history(): Promise<void> {
    await this.appNavCtrl.push('common-questionnaire/kelmora/km-questionnaire-history');
  }

  logOut(): void {
    // Both have to go: itemSelected looks at the field, and a stored entry would bring it back the
    // next time the page is entered.
    this.staff = null;
    this.ls.removeItem('staff');
  }

  private async presentAlert(template: QuestionnaireTemplate): Promise<void> {
    const message = '请输入您的工号';
    await this.alertUtils.showAlert({
      header: '',
      message,
      inputs: [{ name: 'staffNo', placeholder: message }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '确定', handler: ({ staffNo }) => void this.getKelmoraStaffNoByStaffNo(staffNo, template) },
      ],
    });
  }

  private async getKelmoraStaffNoByStaffNo(staffNo: string, template: QuestionnaireTemplate): Promise<void> {
    // An empty number does not reach the server, and the template has to be chosen again.
    if (!staffNo) {
      void this.toastUtils.showToast('请输入工号');
      return;
    }
    const texts = { refused: '找不到该员工', onlyReads: true };
    const staff = await this.underLoading(() => this.server.getKelmoraStaffNoByStaffNo(staffNo), texts);
    if (!staff) return;
    // Kept before the page is left, because updateHmQuestionnaireHistory takes the number from
    // storage. The field staff stays null until the page is entered again.
    this.ls.keepItem('staff', staff);
    await this.open(template);
  }

  private async open(template: QuestionnaireTemplate): Promise<void> {
    // Sends id and name as they are, not as the templateId and templateName that the consent page
    // takes.
    await this.appNavCtrl.push('common-questionnaire/user-info-home', template);
  }
}

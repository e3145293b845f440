import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { InternetHospitalServer } from '../../internet-hospital.server';

/** By value: 0 not given, 1 male, 2 female. */
const genders = ['未知', '男', '女'];

/** Where a patient without a health card applies for one. */
@Component({
  selector: 'apply-health-card-page',
  imports: [AppSharedModule],
  templateUrl: './apply-health-card.page.html',
})
export class ApplyHealthCardPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly underLoading = underLoading();

  readonly cardForm = { name: '', gender: 0, birthdayStr: '', phoneNo: '', idCard: '' };
  readonly today = new Date();

  get genderName(): string {
    return genders[this.cardForm.gender] ?? '';
  }

  async chooseGender(): Promise<void> {
    const choices = genders.map((text, value) => ({ text, value }));
    this.cardForm.gender = (await this.actionSheetUtils.choose('请选择您的性别', choices)) ?? this.cardForm.gender;
  }

  /**
   * The number says more surely than the user when somebody was born. Read while it is typed: on the way out of the field,
   * the rows above would change, and the button below move from under the finger.
   */
  readIdCard(): void {
    const { idCard } = this.cardForm;
    if (!this.idCardUtils.isIdCard(idCard)) return;
    this.cardForm.gender = this.idCardUtils.getSex(idCard).value;
    this.cardForm.birthdayStr = this.idCardUtils.getBirth(idCard, '-');
  }

  checkIdCard(): void {
    this.readIdCard();
    if (!this.idCardUtils.isIdCard(this.cardForm.idCard)) void this.toastUtils.showToast('请输入正确的身份证号');
  }

  async validateForm(): Promise<void> {
    const { name, birthdayStr, phoneNo, idCard } = this.cardForm;
    const isComplete = this.formChecks.pass([
      [name, '请填写您的真实姓名'],
      [birthdayStr, '请选择您的出生日期'],
      [phoneNo, '请填写您的手机号码'],
      [idCard, '请填写您的身份证件号码'],
    ]);
    if (isComplete) await this.applyHealthCard();
  }

  private async applyHealthCard(): Promise<void> {
    const texts = { success: '申请成功', refused: '申请失败', failure: '服务器出错啦' };
    const card = await this.underLoading(() => this.internetHospitalServer.applyHealthCard(this.cardForm), texts);
    // No way back leads to the form: the application is done.
    if (card) void this.appNavCtrl.replace('internet-hospital/health-card-detail', { cardId: card.id });
  }
}

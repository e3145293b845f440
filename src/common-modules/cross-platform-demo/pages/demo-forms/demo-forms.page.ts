/*
 * Shows form fields, pickers and dialogs at work on one form object. Pickers write what was chosen
 * back into the form and leave it alone when nothing was; dialogs and action sheets hand back a
 * value that ends in a toast. Saving runs through checks, a confirmation and a loading phase in
 * turn, but sends nothing: its work is a timer.
 */
import { Component, inject } from '@angular/core';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { CallPhoneComponent } from '@shared/components/call-phone/call-phone.component';
import { FamilyRelationPickerModule } from '@shared/components/family-relation-picker/family-relation-picker.module';
import { UserVerificationComponent } from '@shared/components/user-verification/user-verification.component';
import { ColumnPicker } from '@shared/forms/column-picker';
import { FormChecks } from '@shared/forms/form-checks';
import type { PickerColumns } from '@shared/forms/picker-columns';
import { SmsCodeRowComponent } from '@shared/forms/sms-code-row.component';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { DemoDialogComponent } from './demo-dialog.component';
import { DemoNoticeComponent } from './demo-notice.component';

/**
 * The value is the position in the list, so 未知 is 0 and O is 4. The lookup in bloodTypeName relies
 * on this, and a new order would change what a stored number means.
 */
const bloodTypes = ['未知', 'A', 'B', 'AB', 'O'].map((text, value) => ({ text, value }));

/** Every field, picker and dialog that a form page can use, and how it is used. */
@Component({
  selector: 'demo-forms-page',
  imports: [AppSharedModule, FamilyRelationPickerModule, PicturesToSendComponent, SmsCodeRowComponent],
  templateUrl: './demo-forms.page.html',
})
export class DemoFormsPage {
  private readonly columnPicker = inject(ColumnPicker);
  private readonly formChecks = inject(FormChecks);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  readonly today = new Date();
  readonly form = {
    phone: '',
    code: '',
    birthday: '',
    takenAt: '08:30',
    meeting: '2021-03-01 08:00',
    relation: '',
    bloodType: 0,
    plan: '',
    description:
      '三年前体检发现血压偏高，当时未服药。\n近两月偶有头晕，晨起明显，自测血压 150/95 mmHg 左右。\n\n目前服用：\n氨氯地平 5 mg 每日一次\n二甲双胍 0.5 g 每日两次',
    pictures: ['assets/imgs/userFace.png', 'assets/imgs/doctorFace.png'],
  };

  /**
   * Gives undefined for a number outside the list.
   */
  get bloodTypeName() {
    return bloodTypes[this.form.bloodType]?.text;
  }

  /**
   * An arrow function in a field keeps its "this" when it is handed on as a value. It resolves to
   * false if the phone check fails, and to true once the code counts as sent.
   */
  readonly sendCode = async () => {
    if (!this.formChecks.pass([[this.form.phone, '请输入有效手机号码']])) return false;
    await wait(500);
    void this.toastUtils.showToast('验证码已发送');
    return true;
  };

  /**
   * The former type stays when the picker gives nothing. This takes ?? and not ||, because 0 is a
   * real choice: with ||, going from A to 未知 would leave A in place.
   */
  async chooseBloodType() {
    this.form.bloodType =
      (await this.columnPicker.pickOne(bloodTypes, this.form.bloodType, { title: '血型' })) ?? this.form.bloodType;
  }

  /** Every other day allows one dose and no weeks: the later wheels depend on the first. */
  async choosePlan() {
    // With "only" given, the other values remain in the list but are disabled; without it, all can
    // be chosen.
    const options = (values: string[], only?: string) =>
      values.map((value) => ({ text: value, value, disabled: !!only && value !== only }));
    // A function of the current choice, not a fixed list. Interval 2 leaves 天 as the one unit and
    // 1 as the one dose; with any other interval nothing is disabled.
    const columns: PickerColumns = ({ interval }) => [
      { name: 'interval', options: options(['1', '2']) },
      { name: 'unit', options: options(['天', '周', '月'], interval === '2' ? '天' : undefined) },
      { name: 'doses', options: options(['1', '2', '3', '4', '5', '6'], interval === '2' ? '1' : undefined) },
      { name: 'times', options: options(['次']) },
    ];
    const chosen = await this.columnPicker.pick(columns, {}, { title: '用药方案' });
    if (chosen) {
      // Joins the texts in the order in which the names were added to the result: 1, 天, 2 and 次
      // become 1天2次.
      this.form.plan = Object.values(chosen)
        .map(({ text }) => text)
        .join('');
    }
  }

  async save() {
    const isComplete = this.formChecks.pass([
      [this.form.phone, '手机号未填写'],
      [this.form.code, '验证码未填写'],
      [this.form.birthday, '请选择出生日期'],
    ]);
    // The confirmation appears only after the checks have passed, since || stops at an incomplete
    // form.
    if (!isComplete || !(await this.alertUtils.confirm({ message: '确定保存吗' }))) return;
    await this.underLoading(() => wait(1000), { message: '保存中...', failure: '保存失败' });
    void this.toastUtils.showToast('保存成功');
  }

  async openDialog() {
    // Cancelling and confirming an empty text both end without a toast.
    const reason = await this.modalUtils.openDialog<string>(DemoDialogComponent);
    if (reason) void this.toastUtils.showToast(reason);
  }

  async openNotice() {
    const choice = await this.modalUtils.openDialog<string>(DemoNoticeComponent);
    if (choice) void this.toastUtils.showToast(choice);
  }

  async chooseStep() {
    // The text serves as the value too, so the chosen step can be shown as it is.
    const choices = ['保存并退出', '不保存并退出'].map((text) => ({ text, value: text }));
    const step = await this.actionSheetUtils.choose('请选择以下操作', choices, '取消');
    if (step) void this.toastUtils.showToast(step);
  }

  callPhone() {
    void this.modalUtils.openDialog(CallPhoneComponent, { phone: '400-000-0000' });
  }

  verifyUser() {
    void this.modalUtils.openDialog(UserVerificationComponent, { username: '欧阳明月' });
  }
}

/**
 * Resolves after the given time and never rejects.
 */
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

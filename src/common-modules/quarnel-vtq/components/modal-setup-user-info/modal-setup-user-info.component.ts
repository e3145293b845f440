/*
 * Collects phone, birth date and gender in `formData`, a copy of the inputs, so the opener's
 * values stay as they were until the dialog closes. `saveUserInfo` checks the form, sends it, and
 * dismisses the dialog with the sent data only after a success. After a failed check or request
 * the dialog stays open with what was typed.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { isCodeZero } from '@core/http/server-reply';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { type VtqSetupInfo, withBirthDate } from '../../accounts';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/**
 * 0, the initial value in `formData`, isn't among these, which is how an unanswered question is
 * recognised.
 */
const genders = [
  { text: '男', value: 1 },
  { text: '女', value: 2 },
];

/** There are numbers with a country code, and with an extension. */
const isLegalPhoneNumber = (text: string) => /\d{5,}/.test(text);

/** Asks for what the health house has to know of everybody. Closes with it once the server has it, as `VtqSetupInfo`. */
@Component({
  selector: 'modal-setup-user-info-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './modal-setup-user-info.component.html',
  styleUrl: './modal-setup-user-info.component.css',
})
export class ModalSetupUserInfoComponent implements OnInit {
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly dialog = inject(IonModalToken);
  private readonly underLoading = underLoading();
  readonly today = new Date();

  @Input() phone?: string | null;
  @Input() gender?: number | null;
  @Input() birth?: string | null;

  formData: VtqSetupInfo = { phone: '', birth: '', gender: 0 };

  ngOnInit(): void {
    this.formData = { phone: this.phone ?? '', birth: this.birth ?? '', gender: this.gender ?? 0 };
  }

  /**
   * Also serves as the validity check in `saveUserInfo`: a gender such as 0 or 3 finds no entry
   * and gives an empty text. `Number` lets a numeric string match as well.
   */
  get genderText(): string {
    return genders.find(({ value }) => value === Number(this.formData.gender))?.text ?? '';
  }

  async selectGender(): Promise<void> {
    // A sheet closed without a choice keeps the former gender.
    this.formData.gender = (await this.actionSheetUtils.choose('选择性别', genders)) ?? this.formData.gender;
  }

  async saveUserInfo(): Promise<void> {
    const { phone, birth, gender } = this.formData;
    // The first failing check supplies the message, in the order phone, birth, gender, so an empty
    // form complains about the phone alone. When all pass, the chain ends in `false`.
    const missing =
      (!isLegalPhoneNumber(phone) && '请填写正确的手机号') ||
      (!birth && '请填写出生年月') ||
      (!this.genderText && '请选择性别');
    if (missing) {
      void this.toastUtils.showToast(missing, 3000);
      return;
    }
    // The same `info` is sent and handed to the opener, so both get the birth as a plain date:
    // `1980-12-02T00:00:00+08:00` becomes `1980-12-02`.
    const info = withBirthDate({ birth, gender: Number(gender), phone });
    const texts = { failure: '提交失败', onlySets: true };
    const saved = await this.underLoading(() => this.server.updateUserInfo(info, isCodeZero), texts);
    if (saved) await this.dialog.dismiss(info);
  }
}

import { Component, DestroyRef, Input, type OnInit, ViewChild, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { underLoading } from '@core/overlays/under-loading';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { Platform } from '@ionic/angular/platform';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { ColumnPicker } from '@shared/forms/column-picker';
import { documentChecks } from '@shared/forms/document-checks';
import { FormChecks } from '@shared/forms/form-checks';
import { type IdentityForm, ProfileProvider } from '@shared/health-record/server/profile.server';

type DocumentType = Exclude<keyof IdentityForm, 'username'>;

const documentTypes: readonly { value: DocumentType; text: string; placeholder: string }[] = [
  { value: 'idCard', text: '身份证', placeholder: '身份证号' },
  { value: 'passport', text: '护照', placeholder: '护照' },
  { value: 'pass', text: '通行证', placeholder: '通行证' },
  { value: 'otherpass', text: '其它证件', placeholder: '其他证件' },
];

/** Above the page, below the list of document types. */
const BACK_KEY_PRIORITY = 98;

/**
 * Asks for the user's full name and an identity document, without which there is no health record. Opened as a
 * dialog with the reply to `userInfoVerification`; closes with `{ hasVerification: true }` once the server has both.
 */
@Component({
  selector: 'user-verification-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './user-verification.component.html',
})
export class UserVerificationComponent implements OnInit {
  @Input() username?: string;
  /** Whether the record below is the user's own. Over a patient's, a doctor would enter the patient's name and number. */
  @Input() isOwner = true;
  @ViewChild('card') card!: DialogCardComponent;

  readonly isWechat = inject(ENVIRONMENT).platform.buildTarget === BuildPlatform.Wechat;
  readonly form: IdentityForm = { username: '', idCard: '', passport: '', pass: '', otherpass: '' };
  passType = documentTypes[0]!;

  private readonly profileProvider = inject(ProfileProvider);
  private readonly underLoading = underLoading();
  private readonly formChecks = inject(FormChecks);
  private readonly columnPicker = inject(ColumnPicker);

  constructor() {
    // A tap beside the dialog must not close it, and to the framework a step back is the same.
    inject(IonModalToken).backdropDismiss = false;
    if (!this.isWechat) return;
    // There is no close mark, and whoever has no document at hand must get out all the same.
    const backKey = inject(Platform).backButton.subscribeWithPriority(BACK_KEY_PRIORITY, () => this.card.close());
    inject(DestroyRef).onDestroy(() => backKey.unsubscribe());
  }

  ngOnInit(): void {
    this.form.username = this.username ?? '';
  }

  async choosePassType(): Promise<void> {
    const chosen = await this.columnPicker.pickOne(documentTypes, this.passType.value, { title: '证件类型' });
    if (chosen) this.changePassType(chosen);
  }

  /** Only the number of the chosen document is ever sent. */
  changePassType(type: DocumentType): void {
    this.passType = documentTypes.find(({ value }) => value === type)!;
    for (const { value } of documentTypes) if (value !== type) this.form[value] = '';
  }

  async saveUserInfo(): Promise<void> {
    const { username, idCard, passport, pass, otherpass } = this.form;
    const isFilledIn = this.formChecks.pass([
      [username, '请输入姓名'],
      [idCard || passport || pass || otherpass, '请输入证件号'],
      ...documentChecks(this.form),
    ]);
    if (!isFilledIn) return;

    const save = () => this.profileProvider.saveUserInfoVerification({ ...this.form });
    const texts = { refused: '请求错误', failure: '服务器出错啦~~', onlySets: true };
    if (await this.underLoading(save, texts)) this.card.close({ hasVerification: true });
  }
}

import { Component, inject } from '@angular/core';
import { type Id, Refusal, required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IdCardUtils } from '@core/person/id-card-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { firstValueFrom, map, tap } from 'rxjs';
import { carriedOut } from '../../his-answers';
import { HisGatewayServer, type NewPatientFile } from '../../his-gateway.server';
import { type MedicalCardholder, MedicalCardholderServer } from '../../medical-cardholder.server';

const firstVisit = '首诊用户请前往医院申领绑定就诊卡';

/**
 * In whose name the user registers. The hospital keeps a file of the same person: a save finds it, or has one opened, and
 * brings it into step before the cardholder is stored with the file's number.
 */
@Component({
  selector: 'update-medical-card-holder-page',
  imports: [AppSharedModule],
  templateUrl: './update-medical-card-holder.page.html',
})
export class UpdateMedicalCardHolderPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly underLoading = underLoading();

  readonly firstVisit = firstVisit;
  /** Missing for a new cardholder. */
  readonly holderId = this.appNavCtrl.getParams<'internet-hospital/update-medical-card-holder'>()?.holderId;
  readonly cardholder = loaded(() =>
    this.medicalCardServer.getCardholderDetail(this.holderId!).pipe(tap((stored) => stored && this.fill(stored))),
  );

  formData: NewPatientFile = { hzxm: '', zjh: '', lxdh: '', sex: '男', birth: '', zjlx: 1 };
  /** The form as it was before the user filled in anything. */
  private untouched = { ...this.formData };
  /** Number of the visit card. */
  bxh = '';

  /**
   * The hospital's file, and whose it is: another person's data must never get into it. One that this page has had opened
   * carries no name, so that a misspelt one can be corrected.
   */
  private file?: { patid: Id; zjh: string; hzxm?: string };

  constructor() {
    wayBack(() => this.back());
  }

  get isReady(): boolean {
    return !this.holderId || !!this.cardholder.value;
  }

  /** The hospital knows who this is. Until then, what is wrong may be the name or the number. */
  get isPersonKnown(): boolean {
    return !!this.cardholder.value?.patientId;
  }

  private get isChanged(): boolean {
    return (['hzxm', 'zjh', 'lxdh'] as const).some((field) => this.formData[field] !== this.untouched[field]);
  }

  /** Until they have a card, some patients have their identity number in its place. */
  get mayFetchCard(): boolean {
    return this.isPersonKnown && (!this.bxh || this.bxh === this.formData.zjh);
  }

  ionViewWillEnter(): void {
    // What the user has typed stays when the page shows again.
    if (!this.isReady) void this.cardholder.refresh();
  }

  checkIdCard(): void {
    this.tidyPerson();
    if (this.idCardUtils.isIdCard(this.formData.zjh)) this.readIdCard();
    else void this.toastUtils.showToast('请输入正确的身份证号');
  }

  async updateForm(): Promise<void> {
    this.tidyPerson();
    const { hzxm, zjh, lxdh } = this.formData;
    const isComplete = this.formChecks.pass([
      [hzxm, '请输入持卡人姓名'],
      [zjh, '请输入证件号'],
      [this.idCardUtils.isIdCard(zjh), '请输入正确的身份证号'],
      [lxdh, '请输入手机号码'],
    ]);
    if (!isComplete) return;
    // The tap may come while the cursor is still in the field.
    if (!this.isPersonKnown) this.readIdCard();
    const options = { success: '保存成功', onlySets: !!this.holderId };
    if (await this.underLoading(() => this.save(), options)) this.appNavCtrl.pop();
  }

  /** Asks the hospital for the number of the visit card, and keeps it with the cardholder. */
  async getBxh(): Promise<void> {
    const { name: hzxm, idCard, patientId } = this.cardholder.value!;
    const patient = { hzxm, patid: patientId! };
    const answer = await this.underLoading(() => this.registrationServer.getMzhzpatid(patient), { onlyReads: true });
    if (answer === undefined) return;
    const bxh = answer?.patinfos?.[0]?.bxh;
    if (!answer?.success) void this.toastUtils.showToast('绑定就诊卡号失败');
    else if (!bxh || bxh === idCard) void this.toastUtils.showToast(firstVisit);
    else {
      // The stored phone number goes with it, not one that is being typed.
      const record = { ...this.cardholder.value!, patientIdCard: bxh };
      const store = () => this.medicalCardServer.updateMedicalCardholder(record);
      if (await this.underLoading(store, { success: '绑定成功', onlySets: true })) this.bxh = bxh;
    }
  }

  private async back(): Promise<void> {
    if (!this.isChanged) {
      this.appNavCtrl.pop();
      return;
    }
    await this.alertUtils.showAlert({
      message: '您有数据未保存, 是否保存修改?',
      buttons: [
        { text: '放弃', handler: () => this.appNavCtrl.pop() },
        { text: '保存', handler: () => void this.updateForm() },
      ],
    });
  }

  private fill({ name, idCard, phoneNo, gender, birthdayStr, patientId, patientIdCard }: MedicalCardholder): void {
    const person = { hzxm: name ?? '', zjh: idCard ?? '', lxdh: phoneNo ?? '' };
    this.formData = { ...person, sex: gender, birth: birthdayStr, zjlx: 1 };
    this.untouched = { ...this.formData };
    this.bxh = patientIdCard ?? '';
    if (patientId) this.file = { patid: patientId, zjh: idCard };
  }

  /**
   * Keyboards put a blank behind a word that they suggest, and a small letter where a number ends in X. The hospital
   * compares to the letter, and would open a second file.
   */
  private tidyPerson(): void {
    if (this.isPersonKnown) return;
    this.formData.hzxm = this.formData.hzxm.trim();
    this.formData.zjh = this.formData.zjh.trim().toUpperCase();
  }

  private readIdCard(): void {
    this.formData.sex = this.idCardUtils.getSex(this.formData.zjh).name;
    this.formData.birth = this.idCardUtils.getBirth(this.formData.zjh);
  }

  private async save(): Promise<object> {
    const form = { ...this.formData };
    const patientId = await this.fileInStepWith(form);
    return firstValueFrom(
      this.medicalCardServer.updateMedicalCardholder({
        id: this.holderId ?? null,
        birthdayStr: form.birth,
        gender: form.sex,
        idCard: form.zjh,
        name: form.hzxm,
        patientId,
        phoneNo: form.lxdh,
        patientIdCard: this.bxh,
      }),
    );
  }

  /**
   * Gives the number of the file that says what the form says. One that an earlier attempt has found or opened is used
   * again.
   */
  private async fileInStepWith(form: NewPatientFile): Promise<Id> {
    const { hzxm, zjh, lxdh } = form;
    if (this.file?.zjh !== zjh || (this.file.hzxm ?? hzxm) !== hzxm) {
      this.file = undefined;
      const found = await firstValueFrom(this.registrationServer.getMzhzzjh({ hzxm, zjh }));
      if (!found) throw new Refusal({});
      const patid = found.success ? found.patinfos?.[0]?.patid : undefined;
      if (!patid) return this.openFile(form);
      this.file = { patid, zjh, hzxm };
    }
    const { patid } = this.file;
    await firstValueFrom(this.registrationServer.putHzxxgx({ patid, hzxm, lxdh }).pipe(map(carriedOut)));
    return patid;
  }

  private async openFile(form: NewPatientFile): Promise<Id> {
    const opened = await firstValueFrom(this.registrationServer.putHzjd(form).pipe(map(carriedOut)));
    const patid = required(opened.patid);
    this.file = { patid, zjh: form.zjh };
    return patid;
  }
}

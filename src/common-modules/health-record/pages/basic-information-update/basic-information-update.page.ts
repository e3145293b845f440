import { Component, type OnInit, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { RecordPage } from '../../record.page';
import {
  BasicInformationForm,
  type DocumentType,
  basicInformationChecks,
  bloodTypes,
  documentTypes,
  fillForm,
  genders,
  marriages,
  pregnancies,
} from './basic-information-form';

const woman = '2';
const pregnant = 1;
const notPregnant = 2;

/** Edits the basic information of the record's owner. */
@Component({
  selector: 'basic-information-update-page',
  imports: [AppSharedModule],
  templateUrl: './basic-information-update.page.html',
  styleUrl: './basic-information-update.page.css',
})
export class BasicInformationUpdatePage extends RecordPage implements OnInit {
  readonly serverApis = inject(HealthRecordServerApis);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly choices = { documentTypes, genders, marriages, bloodTypes, pregnancies };
  readonly today = new Date();
  readonly basicInformationDetail = new BasicInformationForm();
  passType: DocumentType = 'idCode';
  /** Without it there is no form: an empty one must not replace what is on file. */
  readonly stored = loaded(() =>
    this.serverApis
      .getRecMainDetail(this.healthRecordUserId)
      .pipe(tap((detail) => fillForm(this.basicInformationDetail, detail ?? {}))),
  );

  ngOnInit(): void {
    void this.stored.refresh();
  }

  get document() {
    return documentTypes.find(({ value }) => value === this.passType)!;
  }

  get asksForPregnancy(): boolean {
    return this.basicInformationDetail.gendor === woman;
  }

  get isPregnant(): boolean {
    return this.basicInformationDetail.pregnancyFlag === pregnant;
  }

  /** A person is on file with one document. */
  changePassType(): void {
    for (const { value } of documentTypes) if (value !== this.passType) this.basicInformationDetail[value] = '';
  }

  /** An identity number tells sex and birth date. */
  checkIdCard(): void {
    if (this.passType !== 'idCode') return;
    const form = this.basicInformationDetail;
    if (!this.formChecks.pass([[this.idCardUtils.isIdCard(form.idCode), '请输入正确的身份证号']])) return;
    form.gendor = String(this.idCardUtils.getSex(form.idCode).value);
    form.birthday = this.idCardUtils.getBirth(form.idCode, '-');
    this.onChangeGender();
  }

  onChangeGender(): void {
    if (!this.asksForPregnancy) this.basicInformationDetail.pregnancyFlag = notPregnant;
  }

  async saveForm(): Promise<void> {
    const form = this.basicInformationDetail;
    if (!this.formChecks.pass(basicInformationChecks(form, this.idCardUtils))) return;
    const call = () => this.serverApis.editUserInfo({ userId: this.healthRecordUserId, ...form });
    if (await this.underLoading(call, { message: '保存中...' })) this.appNavCtrl.pop();
  }
}

import { Component, Input, type OnInit, booleanAttribute, inject } from '@angular/core';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import {
  BasicInformationForm,
  type DocumentType,
  bloodTypes,
  documentTypes,
  genders,
  marriages,
  pregnancies,
} from './basic-information-form';

const woman = '2';
const pregnant = 1;
const notPregnant = 2;

/** The fields of a record owner's basic information, which write into the page's own form. */
@Component({
  selector: 'basic-information-fields',
  imports: [AppSharedModule],
  templateUrl: './basic-information-fields.component.html',
})
export class BasicInformationFieldsComponent implements OnInit {
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);

  @Input({ required: true }) form!: BasicInformationForm;
  /** Other documents than the identity card will do as well. */
  @Input({ transform: booleanAttribute }) withDocumentTypes = false;

  readonly choices = { documentTypes, genders, marriages, bloodTypes, pregnancies };
  readonly today = new Date();
  passType: DocumentType = 'idCode';

  /** The number may have been asked for elsewhere, and nothing else yet. */
  ngOnInit(): void {
    const { gendor, birthday, idCode } = this.form;
    if (gendor === '0' && !birthday && this.idCardUtils.isIdCard(idCode)) this.followIdCard();
  }

  get document() {
    return documentTypes.find(({ value }) => value === this.passType)!;
  }

  get asksForPregnancy(): boolean {
    return this.form.gendor === woman;
  }

  get isPregnant(): boolean {
    return this.form.pregnancyFlag === pregnant;
  }

  /** A person is on file with one document. */
  changePassType(): void {
    for (const { value } of documentTypes) if (value !== this.passType) this.form[value] = '';
  }

  checkIdCard(): void {
    if (this.passType !== 'idCode') return;
    const isRight = this.idCardUtils.isIdCard(this.form.idCode);
    if (this.formChecks.pass([[isRight, '请输入正确的身份证号']])) this.followIdCard();
  }

  /** An identity number tells sex and birth date. */
  private followIdCard(): void {
    const { form } = this;
    form.gendor = String(this.idCardUtils.getSex(form.idCode).value);
    form.birthday = this.idCardUtils.getBirth(form.idCode, '-');
    this.onChangeGender();
  }

  onChangeGender(): void {
    if (!this.asksForPregnancy) this.form.pregnancyFlag = notPregnant;
  }
}

/*
 * Collects a relative's details, checks them, and sends them to the server. The single `form`
 * object is the shared state: its fields are what the checks read and what is sent as it stands.
 * The page goes back only after a successful save, so a failed one leaves the entries in place for
 * another try.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FamilyRelationPickerModule } from '@shared/components/family-relation-picker/family-relation-picker.module';
import { FormChecks } from '@shared/forms/form-checks';
import { type RelatedAccountForm, UserRelationServer } from '../../multi-account.server';

/** Opens an account for a relative, which the user may then switch to. */
@Component({
  selector: 'update-account-page',
  imports: [AppSharedModule, FamilyRelationPickerModule],
  templateUrl: './update-account.page.html',
})
export class UpdateAccountPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(UserRelationServer);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly medicalTypes = [
    { code: 'ZF', name: '自费' },
    { code: 'YB', name: '医保' },
  ];
  readonly cardTypes = [
    { code: 'SFZ', name: '身份证' },
    { code: 'HZ', name: '护照' },
    { code: 'TXZ', name: '通行证' },
    { code: 'QTZJ', name: '其他证件' },
  ];
  readonly genders = [
    { code: 0, name: '请选择' },
    { code: 1, name: '男' },
    { code: 2, name: '女' },
  ];
  readonly today = new Date();

  /**
   * Payment and card type start with a valid code, which is why `saveAccount` has no check for
   * them. The other six fields start empty, or at 0, and are all checked.
   */
  readonly form: RelatedAccountForm = {
    name: '',
    relationName: '',
    medicalType: 'ZF',
    cardType: 'SFZ',
    cardNumber: '',
    phone: '',
    sex: 0,
    birthday: '',
  };

  async saveAccount(): Promise<void> {
    const { form } = this;
    const isFilledIn = this.formChecks.pass([
      [form.name, '请填写亲属姓名'],
      [form.relationName, '请选择亲属关系'],
      [form.cardNumber, '请填写证件号'],
      [form.phone, '请填写手机号'],
      [form.sex, '请选择性别'],
      [form.birthday, '请选择出生日期'],
    ]);
    if (!isFilledIn) return;
    const save = () => this.serverApis.saveUserRelation(form);
    // A falsy result means that the save did not succeed, and the page stays open.
    if (await this.underLoading(save, { message: '保存中...' })) this.appNavCtrl.pop();
  }
}

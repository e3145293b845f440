/*
 * Lets the user view and correct the personal data of the account in use. The stored data is
 * loaded into a form, which is shown once it is ready; until then the network failure component
 * stands in its place. Saving checks the required fields, sends the form laid over the stored
 * data, and then brings the name and phone in the app's user state up to date.
 */
import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { map, tap } from 'rxjs';
import { type VtqUserInfo, emptyAccount, withBirthDate } from '../../accounts';
import { AccountFormComponent } from '../../components/account-form/account-form.component';
import { NetworkFailureComponent } from '../../components/network-failure/network-failure.component';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/** The person of the account in use. */
@Component({
  selector: 'account-detail-page',
  imports: [AppSharedModule, AccountFormComponent, NetworkFailureComponent],
  template: `
    <ion-header heading="账户信息">
      <ion-buttons slot="end"><ion-button (click)="processForm()">保存</ion-button></ion-buttons>
    </ion-header>

    <ion-content>
      @if (account.isReady) {
        <account-form-component [formData]="account.form" [readonly]="!!account.stored.value?.phone" />
      } @else {
        <network-failure [of]="account.stored" />
      }
    </ion-content>
  `,
})
export class VtqAccountDetailPage {
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly stateService = inject(StateService);
  private readonly formChecks = inject(FormChecks);

  readonly account = storedForm(
    emptyAccount(),
    () => this.server.getUserInfo().pipe(map(({ userInfo }) => userInfo ?? {})),
    { unasked: (form) => form },
  );

  /**
   * The button stands outside the part that waits for the data, so it can be tapped early; the
   * empty phone number then ends the attempt here.
   */
  async processForm(): Promise<void> {
    const { form, stored } = this.account;
    const isFilledIn = this.formChecks.pass([
      [form.phone, '请填写手机号'],
      [form.idCardNo, '请填写身份证号'],
      [form.birth, '请选择出生日期'],
    ]);
    if (!isFilledIn) return;
    // What the form does not show goes back as it came.
    const save = () =>
      this.server.updateUserInfo(withBirthDate({ ...stored.value, ...form })).pipe(tap(() => this.updateUser(form)));
    // The user state changes only when the update has given its reply, so a request that ends in
    // an error leaves the old name and phone in place.
    await this.account.save(save, { success: '保存成功' });
  }

  /** The pages of the results name their owner, and queue A knows its members by their phone numbers. */
  private updateUser({ name, phone }: VtqUserInfo): void {
    const user = this.stateService.getState(userDetailInfoState.stateName);
    // An emptied field does not wipe what is known: with "" as the name in the form, the state
    // keeps the former one.
    const known = { name: name || user.name, phone: phone || user.phone };
    this.stateService.updateState(userDetailInfoState.stateName, { ...user, ...known });
  }
}

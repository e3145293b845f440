import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IdCardUtils } from '@core/person/id-card-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ConsultationServer } from '../../consultation.server';
import type { RelationAccountForm } from '../../inquiry';

/** For a platform that names none: nobody could be saved without one. */
const usualRelations = ['父亲', '母亲', '配偶', '子女', '兄弟姐妹', '其他'];

/** Adds somebody for whom the patient may ask. */
@Component({
  selector: 'relation-account-create-page',
  imports: [AppSharedModule],
  templateUrl: './relation-account-create.page.html',
})
export class RelationAccountCreatePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'text-image-inquiry/relation-account-create'>();
  readonly nextStep = !!this.params?.nextStep;
  /** The inquiry room that the inquiry will go to. */
  readonly circleId = this.params?.circleId;

  readonly form: RelationAccountForm = { name: '', gender: '', idCode: '', phone: '', relationValue: '' };
  /** As it was saved last: whoever comes back from the inquiry form and goes on adds nobody twice. */
  private saved = '';
  readonly relations = loaded(() =>
    this.server.getRelationList().pipe(
      map((rows) => rows.flatMap(({ relationValue }) => relationValue || [])),
      map((relations) => (relations.length ? relations : usualRelations)),
    ),
  );

  ionViewWillEnter(): void {
    void this.relations.refresh();
  }

  async submit(): Promise<void> {
    if (!Object.values(this.form).every(Boolean)) {
      void this.toastUtils.showToast('请完整填写所有数据');
      return;
    }
    const person = JSON.stringify(this.form);
    if (person !== this.saved) {
      if (!(await this.underLoading(() => this.server.addRelationAccount(this.form)))) return;
      this.saved = person;
    }
    const { circleId } = this;
    const { gender, idCode } = this.form;
    const age = this.idCardUtils.hasLayout(idCode) ? this.idCardUtils.getAge(idCode, dateText(new Date())) : undefined;
    const patient = { gender: gender === '1' ? '男' : '女', age };
    // The list shows the new person, for whom the patient can ask from there.
    if (!circleId) this.appNavCtrl.pop();
    else void this.appNavCtrl.push('text-image-inquiry/text-image-inquiry-create', { circleId, patient });
  }
}

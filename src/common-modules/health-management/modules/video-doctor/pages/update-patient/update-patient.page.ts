/*
 * Saves a person and then binds the order to that person, in two requests that run one after the
 * other. submit checks the form and hands saveForOrder to the stored form, which starts blank or
 * with the record that params.patientId names. The id from the first answer enters the form before
 * the second request starts, so a try that failed halfway can be repeated. Once the order is
 * bound, videoOrder:update goes out and the name becomes the result.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { map, switchMap, tap } from 'rxjs';
import { UpdatePatientComponent } from '../../components/update-patient/update-patient.component';
import { VideoDoctorServer } from '../../video-doctor.server';
import type { PatientFamily } from '../../video-order';

/**
 * The type asks for every key of PatientFamily, optional ones too, so a field added there does not
 * compile until it is listed here.
 */
const nobody: Record<keyof PatientFamily, undefined> & PatientFamily = {
  id: undefined,
  name: undefined,
  oneSelf: undefined,
  idCard: undefined,
  sex: undefined,
  birthday: undefined,
  age: undefined,
  phone: undefined,
  stature: undefined,
  weigth: undefined,
};

/** Adds or changes somebody for whom video consultations are held, and holds the order's for that person. */
@Component({
  selector: 'update-patient-page',
  imports: [AppSharedModule, UpdatePatientComponent],
  templateUrl: './update-patient.page.html',
})
export class UpdatePatientPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly videoServer = inject(VideoDoctorServer);
  private readonly events = inject(AppEvents);

  /**
   * Field initialisers run from top to bottom, so appNavCtrl has to stand above this line.
   */
  private readonly params = this.appNavCtrl.getParams<'health-management/video-doctor/update-patient'>()!;
  readonly patient = storedForm<PatientFamily>(
    nobody,
    () => (this.params.patientId ? this.videoServer.getPatientFamilyDetail(this.params.patientId) : undefined),
    { unasked: (form) => form },
  );

  async submit(): Promise<void> {
    const { name, oneSelf, idCard = '', sex, birthday, age, phone } = this.patient.form;
    // A falsy first value fails its row, so sex 0, unknown, is refused. Age needs more: "0" is a
    // truthy string, but Number makes it 0 and it fails, while "7个月" becomes NaN, which differs
    // from 0 and passes.
    const isComplete = this.formChecks.pass([
      [name, '请填写姓名'],
      [oneSelf, '请选择是否是本人'],
      [this.idCardUtils.isIdCard(idCard), '请输入正确的身份证号'],
      [sex, '请选择性别'],
      [birthday, '请选择出生年月'],
      [age && Number(age) !== 0, '请填写年龄'],
      [phone, '请填写手机号码'],
    ]);
    if (isComplete) await this.patient.save((form) => this.saveForOrder(form), { success: '提交成功' });
  }

  /** Answers with the name. */
  private saveForOrder(form: PatientFamily) {
    // Read before the requests start, so typing during the save does not change the name that is
    // given back.
    const { name } = form;
    return this.videoServer.saveHmPatientFamily(form).pipe(
      switchMap(({ id: patientFamilyId }) => {
        // Another try changes this person, and adds no second one.
        form.id = patientFamilyId;
        // Here id is the order's and patientFamilyId the person's, such as 7 and 9. A failure
        // skips the event and the name below.
        return this.videoServer.updatePVOrderMainPatient({ id: this.params.orderMainId, patientFamilyId });
      }),
      // Whoever goes back before the answer has the order open.
      tap(() => this.events.publish('videoOrder:update')),
      map(() => name),
    );
  }
}

/*
 * Registers the applicant with the server and leads on to the first document that is still
 * missing. The form starts from the record in `HouseholdRegistration` and is read from there again
 * whenever the record is announced as updated. `next` checks the form, registers if necessary,
 * asks for the health statement and chooses the page from it. If the statement fails to come, the
 * next press repeats that request alone, as long as the form has not changed.
 */
import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { underLoading } from '@core/overlays/under-loading';
import { OwnStorage } from '@core/state/own-storage';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { CommonServer, type StoredRespondent } from '@shared/questionnaires/common.server';
import { HmModuleType } from '@shared/questionnaires/questionnaire-enums';
import { tap } from 'rxjs';
import { CodeRowComponent } from '../../../../components/code-row.component';
import { APPLICANT_DRAFT, QuestionnaireDrafts } from '../../../../questionnaire/questionnaire-draft';
import { askWhose } from '../../../../questionnaire/same-person';
import { LevelExplanationComponent } from '../../components/level-explanation.component';
import { StepBarComponent } from '../../components/step-bar.component';
import { HouseholdManagementServer } from '../../household-management.server';
import { HouseholdRegistration, type Registration, healthQualificationLevels, levelName } from '../../registration';

const pages = 'common-questionnaire/household-management';

/** Where a domestic worker begins, or goes on with what is still missing. */
@Component({
  selector: 'register-page',
  imports: [AppSharedModule, CodeRowComponent, LevelExplanationComponent, StepBarComponent],
  templateUrl: './register.page.html',
})
export class RegisterPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly commonServer = inject(CommonServer);
  private readonly server = inject(HouseholdManagementServer);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly ls = inject(OwnStorage);
  private readonly drafts = inject(QuestionnaireDrafts);
  private readonly underLoading = underLoading();
  private readonly askWhose = askWhose();

  private readonly registration = inject(HouseholdRegistration);
  /**
   * Has to stand after `registration`, because `storedForm` reads the record while the fields are
   * being set up.
   */
  form = this.storedForm();
  readonly levelName = levelName;
  /** The server has taken the registration, and has not said yet what is still missing. */
  private lacksStatement = false;

  constructor() {
    whenPublished('hmRegisterData:update', () => (this.form = this.storedForm()));
  }

  /** Phones fill it in with blanks. */
  setPhone(entered: string): void {
    // Takes out everything but digits: '139 0000 2222' becomes '13900002222', which `Number` can
    // convert when it is sent.
    this.form.phone = entered.replace(/\D/g, '');
  }

  async hospitalSelected(): Promise<void> {
    const { result } = await this.appNavCtrl.push(`${pages}/hospital-list`);
    const chosen = await result;
    // Going back without a choice keeps the hospital chosen before.
    if (!chosen) return;
    // Id and name are set together, so the check of the name in `next` also covers the id that is
    // sent.
    this.form.hospitalId = chosen.hospital.id;
    this.form.hospitalName = chosen.hospital.name;
  }

  async changeLevel(): Promise<void> {
    const choices = healthQualificationLevels.map(({ name, levelId }) => ({ text: name, value: levelId }));
    const level = await this.actionSheetUtils.choose<number>('选择健康资质体检', choices, '取消');
    // Levels start at 1, so a falsy answer can only mean that none was chosen.
    if (level) this.form.level = level;
  }

  async next(): Promise<void> {
    const { name, idCode, phone, code, hospitalName, level } = this.form;
    // The registration counts as done while the statement is outstanding and the form still equals
    // the stored record.
    const isRegistered = this.lacksStatement && !this.isChanged;
    // The code is cleared once it has been used, so a repeated press must get by without it.
    const isComplete = name && idCode && phone && (code || isRegistered) && hospitalName && level;
    if (!this.formChecks.pass([[isComplete, '请完整填写']])) return;
    if (!isRegistered && !(await this.register())) return;
    const statement = await this.underLoading(() => this.server.getHealthStatement(), { onlyReads: true });
    // Undefined means that the request failed, while null is an answer: nothing is on file. The
    // two must stay apart, or a new applicant would never reach the epidemic history.
    this.lacksStatement = statement === undefined;
    if (statement === undefined) return;
    this.ls.setItem('hmHealthState', statement);
    // The order of these checks is the order of the steps; a null statement ends up here as well.
    if (!statement?.epidemicExist) await this.appNavCtrl.push(`${pages}/epidemic-history`);
    else if (!statement.notificationExist) await this.appNavCtrl.push(`${pages}/health-certificate-home`);
    else if (!statement.declarationExist) await this.appNavCtrl.push(`${pages}/step-three-home`);
    else {
      const list = { levelId: level, levelName: levelName(level) };
      await this.appNavCtrl.push(`${pages}/household-management-list`, list);
    }
  }

  /** The applicant may have been registered with other facts before. */
  private async register(): Promise<boolean> {
    const last = this.registration.record;
    // Without a former record there is nobody to confuse the applicant with, and the question is
    // left out.
    const whose = last ? await this.askWhose(last, this.form) : 'next';
    if (!whose) return false;
    // Another person with exactly the former name: the field is emptied and the registration
    // stops. As the record is forgotten too, the next press finds no `last` and accepts whatever
    // name is entered.
    if (last && whose === 'next' && this.form.name === last.name) {
      // It has been left there. Whoever is really called the same enters it again.
      this.registration.forget();
      this.form.name = '';
      return this.formChecks.pass([[this.form.name, '请完整填写']]);
    }
    // The former facts are passed on only when it is the same person with corrected details; for
    // somebody else the drafts are left alone.
    const send = () => this.sendRegistration(whose === 'last' ? last : null);
    return !!(await this.underLoading(send, { refused: '服务器正在维护中......', onlySets: true }));
  }

  private sendRegistration(former: Registration | null) {
    const { name, idCode, phone, code: verificationCode, hospitalId, hospitalName, level } = this.form;
    const applicant = {
      name,
      idCode,
      phoneNo: Number(phone),
      healthQualificationLevel: level,
      mdHousekeepHospitalId: hospitalId!,
      hmModuleType: HmModuleType.JiaZheng,
    };
    // Runs inside the request's stream, so the record is stored before `register` reports success
    // and `next` goes on.
    const keep = (stored: StoredRespondent) => {
      this.ls.keepItem('hasLevel', Number(stored.healthQualificationLevel));
      this.registration.store({ ...applicant, hospitalName }, stored.authorInfoId);
      // The owner of a draft includes the idCode, so drafts begun under the former facts have to
      // follow the correction.
      if (former) this.drafts.correct(APPLICANT_DRAFT, former, { ...applicant, hospitalName });
      // It has proved the number, and does so only once.
      this.form.code = '';
    };
    return this.commonServer.updateUserInfo({ ...applicant, verificationCode }).pipe(tap(keep));
  }

  /** Since the last registration, if there was one. */
  private get isChanged(): boolean {
    // Compares as text, which works because the form is changed in place and keeps the key order
    // of `storedForm`. The code is blanked on both sides, so typing one is no change; going from
    // level 3 to 4 is.
    return JSON.stringify({ ...this.form, code: '' }) !== JSON.stringify(this.storedForm());
  }

  /** With whoever has registered here and has not come to the end yet. */
  private storedForm() {
    // Without a record the level is 0 and the texts are empty, which the check in `next` takes as
    // missing.
    const { record } = this.registration;
    return {
      name: record?.name ?? '',
      idCode: record?.idCode ?? '',
      phone: String(record?.phoneNo ?? ''),
      code: '',
      hospitalId: (record?.mdHousekeepHospitalId ?? null) as Id | null,
      hospitalName: record?.hospitalName ?? '',
      level: record?.healthQualificationLevel ?? 0,
    };
  }
}

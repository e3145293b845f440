/*
 * Collects the basic facts about the person, fills in sex and age from an identity number, and
 * checks the form before the questions are opened. The form object comes from BegunQuestionnaires
 * under PERSON, and the questionnaire page ends that entry once a result has arrived. The facts
 * travel on as page parameters: the sex selects the questions, and the age is sent with the
 * answers.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { BegunQuestionnaires } from '@shared/questionnaires/begun-questionnaires';
import { BaseInfoTipsModal } from '../../components/base-info-tips-modal.component';
import { type GenderNumber, PERSON, HealthQuestionnaireServer } from '../../health-questionnaire.server';

export interface BasicFacts {
  name: string;
  /** 1: identity card. 2: passport. */
  cardType: number;
  /**
   * Also part of the name under which the questionnaire page keeps begun answers, so another
   * number leads to another set of answers.
   */
  cardNo: string;
  /**
   * Empty until it is chosen or read from the identity number.
   */
  sex: GenderNumber | '';
  age: number | string;
  /** 1: unmarried. 2: married. */
  marriage: number | '';
  nation: Id;
  occupation: Id;
  height: string;
  weight: string;
}

/**
 * Height and weight are missing here because the user may go on without them, after being asked
 * once more. The card type starts with a value.
 */
const required = ['name', 'cardNo', 'sex', 'age', 'marriage', 'nation', 'occupation'] as const;

/**
 * An empty value passes, so this finds wrong characters only; whether a field may be empty is
 * decided by the list above. "170" passes, "1.70" does not because of the point.
 */
const hasOnlyDigits = (value: string | number) => /^\d*$/.test(String(value));

/** Who answers the questionnaire. The questions depend on the sex. */
@Component({
  selector: 'health-questionnaire-home-page',
  imports: [AppSharedModule],
  templateUrl: './health-questionnaire-home.page.html',
})
export class HealthQuestionnaireHomePage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly healthServer = inject(HealthQuestionnaireServer);

  readonly formData = inject(BegunQuestionnaires).openForm<BasicFacts>(PERSON, {
    name: '',
    cardType: 1,
    cardNo: '',
    sex: '',
    age: '',
    marriage: '',
    nation: '',
    occupation: '',
    height: '',
    weight: '',
  });
  readonly cardOptions = [
    { name: '身份证', value: 1 },
    { name: '护照', value: 2 },
  ];
  readonly marriageOptions = [
    { name: '未婚', value: 1 },
    { name: '已婚', value: 2 },
  ];
  readonly dict = loaded(() => this.healthServer.getQuestionnaireDict());

  ngOnInit(): void {
    void this.dict.refresh();
  }

  /** An identity number says both. */
  getUserInfo(): void {
    const { cardNo } = this.formData;
    // A number without the layout of an identity number, such as one half typed, leaves sex and
    // age as they are.
    if (!this.idCardUtils.hasLayout(cardNo)) return;
    this.formData.sex = this.idCardUtils.getSex(cardNo).value;
    // The age is the one reached by today, so it is worked out from the current date.
    this.formData.age = this.idCardUtils.getAge(cardNo, dateText(new Date()));
  }

  async validateForm(): Promise<void> {
    const form = this.formData;
    // Each pair holds a condition and the message for when it fails. All conditions are evaluated
    // before the call, so none may rely on an earlier one having passed.
    const isValid = this.formChecks.pass([
      [/^[a-z\d]*$/i.test(form.cardNo), '请正确填写证件号'],
      [hasOnlyDigits(form.age), '请正确填写年龄'],
      [required.every((field) => form[field]), '请填写完整必填信息'],
      [hasOnlyDigits(form.height), '请正确填写身高'],
      [hasOnlyDigits(form.weight), '请正确填写体重'],
    ]);
    if (!isValid) return;
    // The dialog opens if either of the two is empty. Its button for ignoring closes it with true
    // and goes on; the other closes it without a value, and the user stays on the form.
    const goesOn = (form.height && form.weight) || (await this.modalUtils.openDialog<boolean>(BaseInfoTipsModal));
    // A copy, so that later changes to the form do not reach the parameters of the page already
    // opened.
    if (goesOn) await this.appNavCtrl.push('health-questionnaire/questionnaire', { ...form });
  }
}

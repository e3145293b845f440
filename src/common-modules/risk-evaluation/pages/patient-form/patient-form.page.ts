/*
 * Asks for the age and sex that a risk questionnaire depends on, then fetches its questions and
 * leads on to them. The form object is opened in BegunQuestionnaires under the shared key PERSON,
 * and begin() reads it from there. After the check, the reply travels to the evaluation form
 * together with the name under which it was opened.
 */
import { Component, inject } from '@angular/core';
import { required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { BegunQuestionnaires } from '@shared/questionnaires/begun-questionnaires';
import { map } from 'rxjs';
import { PERSON, RiskEvaluationServer } from '../../risk-evaluation.server';

/** Whom the questionnaire is about: the questions depend on it. */
@Component({
  selector: 'patient-form-page',
  imports: [AppSharedModule],
  templateUrl: './patient-form.page.html',
})
export class PatientFormPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly riskEvaluationServer = inject(RiskEvaluationServer);
  private readonly formChecks = inject(FormChecks);
  private readonly begun = inject(BegunQuestionnaires);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'risk-evaluation/patient-form'>()!;
  readonly title = `${this.params.questionnaireName ?? ''}风险评估问卷`;
  readonly person = this.begun.openForm<{ age?: number | null; sex: string }>(PERSON, { sex: '' });

  async begin(): Promise<void> {
    const { age, sex } = this.person;
    // Number(undefined) is NaN and Number(null) is 0, so a missing age fails just as 0 does; the
    // initial empty sex is falsy and fails too.
    const isValid = this.formChecks.pass([
      [Number(age) > 0, '请填写您的年龄'],
      [sex, '请选择您的性别'],
    ]);
    if (!isValid) return;
    const { questionnaireId, questionnaireName } = this.params;
    // Age and sex belong to the name because the questions differ with them: id 5, age 40 and sex
    // "2" give "risk-evaluation/5/40/2", and age 41 gives another name.
    const name = ['risk-evaluation', questionnaireId, age, sex].join('/');
    const load = () => this.riskEvaluationServer.getQuestionnaireById({ questionnaireId, age: age!, sex });
    const open = () => this.begun.open(name, load).pipe(map(required));
    const asked = await this.underLoading(open, { onlyReads: true });
    // Without a questionnaire the user stays on this form.
    if (asked) await this.appNavCtrl.push('risk-evaluation/evaluation-form', { ...asked, questionnaireName, name });
  }
}

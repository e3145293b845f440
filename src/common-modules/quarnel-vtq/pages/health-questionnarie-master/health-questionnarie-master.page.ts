/*
 * Collects the answers to the health assessment, keeps them as a draft and sends them. The page
 * for section 0 loads the questions and merges in the answers known so far; next() then hands the
 * filled list and the starting place on to another instance of the same page. The answers live in
 * the list itself, so saving, counting and sending read it afresh each time. A filling ends
 * through exit(), which settles the draft, or through submit(), which removes it once the server
 * has taken the answers.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { userHasChanged } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { savedSoon } from '@core/timing/saved-soon';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, catchError, forkJoin, map, of, tap } from 'rxjs';
import { HealthQuestionnarieComponent } from '../../components/health-questionnarie/health-questionnarie.component';
import {
  type HqSelection,
  assessmentAnswers,
  completion,
  fillInAssessment,
  itemSelected,
} from '../../health-assessment';
import { OwnDrafts } from '../../own-drafts';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';
import type { HqAnswer, HqSection } from '../../questionnaires';

/**
 * The one key under which the draft is read, saved, removed and ended. Pages of all sections use
 * it, since a draft holds the answers of the whole questionnaire.
 */
const DRAFT = 'hq_data';

export interface MasterParams {
  /** All sections, with the answers so far. The pages of one filling share this very list. */
  questionList?: HqSection[];
  /** Where the questionnaire was begun. */
  backPage?: string;
}

/** The health assessment: a page for each of its sections, one above the other. */
@Component({
  selector: 'health-questionnarie-master-page',
  imports: [AppSharedModule, HealthQuestionnarieComponent],
  templateUrl: './health-questionnarie-master.page.html',
})
export class HealthQuestionnarieMasterPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly drafts = inject(OwnDrafts);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly userHasChanged = userHasChanged();

  private readonly params = this.appNavCtrl.getParams<`quarnel-vtq/health-questionnarie-master/${string}`>() ?? {};
  /** Which section this page shows, counted from 0. */
  readonly pageSequence = Number(inject(ActivatedRoute).snapshot.paramMap.get('pageSequence'));
  /**
   * A page pushed by next() gets its list from the params. Without one, the loader fetches the
   * questions.
   */
  readonly questionList = loaded(() => this.getQuestionnaireContent(), { given: this.params.questionList });
  /**
   * The answers are gathered when the saving runs, not when it is asked for, and from all
   * sections, not just from the one shown. The empty list stands in as long as no questions have
   * come.
   */
  readonly answers = savedSoon(() => this.drafts.keep(DRAFT, assessmentAnswers(this.questionList.value ?? [])));

  constructor() {
    // Just the first page asks before leaving; on later ones, going back means the section before.
    // A missing pageSequence gives Number(null), which is 0, and so counts as the first page too.
    if (!this.pageSequence) wayBack(() => this.exit());
  }

  /**
   * With 5 sections, page 4 is the last, as 4 + 1 === 5. False while there are no questions,
   * because the length is undefined then.
   */
  get isLast(): boolean {
    return this.pageSequence + 1 === this.questionList.value?.length;
  }

  ionViewWillEnter(): void {
    // Nobody goes on with what another person of the family has answered.
    if (this.userHasChanged()) this.leave();
    // Another load would take away what the user has answered.
    else if (!this.questionList.isThere) void this.questionList.refresh();
  }

  outputItemSelected(selection: HqSelection): void {
    itemSelected(selection);
  }

  /** To the section before; from the first one out of the questionnaire. */
  previous(): void {
    this.appNavCtrl.goBack();
  }

  /**
   * backPage travels along with the list, so that leave() and submit() know the starting place
   * from any section.
   */
  next(): void {
    const { backPage } = this.params;
    const params: MasterParams = { questionList: this.questionList.value, backPage };
    void this.appNavCtrl.push(`quarnel-vtq/health-questionnarie-master/${this.pageSequence + 1}`, params);
  }

  /**
   * Without questions there is nothing to keep, so it leaves unasked. Otherwise the draft is
   * written while the first condition is checked: a failed write keeps the user here, whereas a
   * successful one goes on to the same ending as "drop". Cancelling gives no choice and changes
   * nothing.
   */
  async exit(): Promise<void> {
    const questions = this.questionList.value;
    if (!questions) {
      this.leave();
      return;
    }
    const choices = [
      { text: '保存并退出', value: 'keep' },
      { text: '不保存并退出', value: 'drop' },
    ];
    const choice = await this.actionSheetUtils.choose('请选择以下操作', choices, '取消');
    if (choice === 'keep' && !this.drafts.write(DRAFT, assessmentAnswers(questions))) {
      void this.toastUtils.showToast('保存失败');
    } else if (choice) {
      // The delayed saving has to go first, so that it cannot run after the filling has ended.
      this.answers.drop();
      this.drafts.endFilling(DRAFT);
      this.leave();
    }
  }

  /**
   * Must be called with the questions loaded, as the "!" checks nothing at run time. The degree of
   * completion just informs: 12 answers to 20 questions show 12/20 and can still be sent.
   */
  async submit(): Promise<void> {
    const questions = this.questionList.value!;
    const { answered, all } = completion(questions);
    const message = `您确定要提交问卷吗?\n问卷当前完成度${answered}/${all}`;
    if (!(await this.alertUtils.confirm({ header: '提示', message, okText: '提交' }))) return;
    const content = JSON.stringify(assessmentAnswers(questions));
    // A saving that is still due is brought forward, so that it does not come after the removal of
    // the draft below.
    this.answers.hurry();
    // tap() removes the draft only when the request yields a reply. After a failure it is still
    // there for another try.
    const send = () => this.server.updateQuestionnaireHistory({ content }).pipe(tap(() => this.drafts.remove(DRAFT)));
    if (!(await this.underLoading(send, { onlySets: true }))) return;
    const { backPage } = this.params;
    // The result is pushed above this page instead of replacing it, because its edit() pops back
    // to the answers.
    void this.appNavCtrl.push('quarnel-vtq/hq-result-list', { canEdit: true, backPage });
  }

  private leave(): void {
    this.appNavCtrl.back(this.params.backPage ?? 'quarnel-vtq/quarnel-vtq-home');
  }

  /** The questions with the answers that the user has kept, or else has sent last. */
  private getQuestionnaireContent(): Observable<HqSection[] | null> {
    const draft = this.drafts.read<HqAnswer>(DRAFT);
    // Two kinds of nothing are told apart: a reply without answers becomes [], which fills in
    // nothing and is no error, while a failed request becomes undefined and brings the toast
    // below. It is subscribed to only where there is no draft.
    const last = this.server.getLastQuestionnaireHistoryContent().pipe(
      map((answers) => answers?.answerList ?? []),
      catchError(() => of(undefined)),
    );
    // The error of the last answers is caught above, so a failure there does not cost the user the
    // questions. A failure of the questions themselves fails the whole load.
    return forkJoin([this.server.getQuestionnaireContent(), draft ? of(draft) : last]).pipe(
      tap(([sections, answers]) => {
        // Writes into the sections in place; the map() below passes on the same objects, now with
        // their answers.
        if (answers) fillInAssessment(sections, answers);
        // They can be given anew, and the questions wait for nothing else.
        else void this.toastUtils.showToast('上次的答案加载失败');
      }),
      map(([sections]) => (sections.length ? sections : null)),
    );
  }
}

import { Component, ViewChild, inject } from '@angular/core';
import { required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { coverLatestTap } from '@core/overlays/second-tap';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { EnterSendsDirective } from '@shared/forms/enter-sends.directive';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, of, switchMap, tap } from 'rxjs';
import {
  QaChatListComponent,
  type TriageEntry,
  type TriageEvent,
} from '../../components/qa-chat-list/qa-chat-list.component';
import { QuestionAnswerThreeServer, type TriageItem, type TriageStep } from '../../question-answer-three.server';

const HINT = '请输入上述问题的内容';

/**
 * The smart triage: the server asks about a complaint, one question at a time, and ends with the departments that suit it.
 * A dialogue lives as long as its page.
 */
@Component({
  selector: 'question-answer-three-home-page',
  imports: [AppSharedModule, EnterSendsDirective, NewestAtBottomDirective, QaChatListComponent],
  templateUrl: './question-answer-three-home.page.html',
})
export class QuestionAnswerThreeHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly qa3Server = inject(QuestionAnswerThreeServer);
  private readonly stateService = inject(StateService);
  private readonly toastUtils = inject(ToastUtils);
  @ViewChild(NewestAtBottomDirective) private readonly thread?: NewestAtBottomDirective;

  readonly items: TriageEntry[] = [];
  /** The text field, where only a question that asks for a text can be answered. */
  content = '';
  placeholder = '';
  disabled = true;

  /** Of the latest step, whose answer can be sent again when it has failed. */
  readonly nextItem = loaded(() => this.askNext(), { failure: '数据获取失败' });
  /** Keeps the kind of the last choice also for the texts that follow it: the server wants it so. */
  private submitData: TriageStep = { type: 0 };
  private isTextAnswer = false;

  constructor() {
    askBeforeLeaving(() => this.content);
  }

  ionViewWillEnter(): void {
    if (!this.items.length && !this.nextItem.loading) void this.nextItem.refresh();
  }

  answerTap(event: TriageEvent): void {
    this[event.name](event as never);
  }

  parSelected({ data, qid, type }: TriageEvent & { name: 'parSelected' }): void {
    this.send({ answer: data.name, qid, type });
  }

  resultSelected(): void {
    const { orgId } = this.stateService.getState(orgInfoState.stateName);
    if (orgId === OrgId.Civoran) void this.appNavCtrl.push('internet-hospital/registration-home');
    else if (orgId !== OrgId.Oxbrel) void this.toastUtils.showToast('敬请期待');
  }

  sendText(): void {
    // A second answer to the same question would have the dialogue go on twice.
    if (this.disabled || this.nextItem.loading) return;
    const text = this.content;
    if (!text.trim()) {
      void this.toastUtils.showToast(HINT);
      return;
    }
    this.content = '';
    this.send({ answer: text }, true);
  }

  private send(answer: Partial<TriageStep>, isTextAnswer = false): void {
    // The next question may come to lie under the finger.
    coverLatestTap();
    this.items.push({ roleType: 0, content: answer.answer! });
    Object.assign(this.submitData, answer);
    this.isTextAnswer = isTextAnswer;
    this.nextItem.forget();
    void this.nextItem.refresh();
    this.thread?.showNewest();
  }

  private askNext(): Observable<TriageItem> {
    return this.withSession().pipe(
      switchMap(() => this.qa3Server.previewGuidance({ ...this.submitData })),
      map((data) => required(data?.result)),
      tap((item) => this.take(item)),
    );
  }

  private withSession(): Observable<unknown> {
    if (this.submitData.sessionResultId) return of(undefined);
    const session = this.qa3Server.getSessionResultId();
    return session.pipe(tap(({ id }) => (this.submitData.sessionResultId = id)));
  }

  private take(item: TriageItem): void {
    if (this.isTextAnswer) this.clearAnswer();
    this.items.push(item);
    if (item.layout_type === '3') {
      this.submitData.qid = item.qid;
      this.placeholder = HINT;
      this.disabled = false;
    }
    this.thread?.showNewest();
  }

  private clearAnswer(): void {
    const { sessionResultId } = this.submitData;
    this.submitData = { type: 0, sessionResultId };
    this.placeholder = '';
    this.disabled = true;
  }
}

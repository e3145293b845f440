import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ErudaDebug } from '@core/debug/eruda-debug';
import type { Id } from '@core/http/server-reply';
import { userChanges } from '@core/login/session';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { LastSent } from '@core/overlays/order-in-doubt';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import {
  EMPTY,
  type Observable,
  Subject,
  catchError,
  defer,
  filter,
  finalize,
  merge,
  mergeMap,
  startWith,
  switchMap,
  tap,
  timer,
} from 'rxjs';
import { AccountInUseComponent } from '../../components/account-in-use/account-in-use.component';
import { CountdownComponent } from '../../components/countdown/countdown.component';
import { ModalConfirmComponent, VtqConfirmation } from '../../components/modal-confirm/modal-confirm.component';
import {
  ModalExaminationBConfirmComponent,
  VtqVoucherChoice,
} from '../../components/modal-examination-b-confirm/modal-examination-b-confirm.component';
import { ModalLineUpConfirmComponent } from '../../components/modal-line-up-confirm/modal-line-up-confirm.component';
import {
  ModalLineUpComponent,
  type VtqLineUp,
  VtqLineUpState,
} from '../../components/modal-line-up/modal-line-up.component';
import { ExamEndTimes } from '../../exam-end-times';
import { VtqPageType } from '../../examinations';
import { itemIcon } from '../../item-icon';
import { type VtqExamItem, type VtqQueueInfo, VtqQueueState, VtqQueueType } from '../../kiosk-queue';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';
import { QueueNews } from './queue-news';
import { type KnownPlace, QueuePlace } from './queue-place';

/** Milliseconds. */
const BEFORE_FINISHING = 500;
const HOME = 'quarnel-vtq/quarnel-vtq-home';
const { NotQueued, Called, Measured } = VtqQueueState;

/**
 * The way through one examination at the machines of the health house: joining a queue, waiting, typing the use code into
 * the machine, being measured, and the report. The server says how far the user has come. It is asked whenever that may
 * have changed, also while another page covers this one.
 */
@Component({
  selector: 'examination-page',
  imports: [AccountInUseComponent, AppSharedModule, CountdownComponent],
  templateUrl: './examination.page.html',
  styleUrl: './examination.page.css',
})
export class VtqExaminationPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly stateService = inject(StateService);
  private readonly queueNews = inject(QueueNews);
  private readonly examEndTimes = inject(ExamEndTimes);
  private readonly modalUtils = inject(ModalUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  readonly erudaDebug = inject(ErudaDebug);
  private readonly destroyRef = inject(DestroyRef);
  /** What has come of a change without an answer is seen by the place. */
  private readonly lastChange = new LastSent();
  private readonly adding = underLoading(this.lastChange);
  private readonly quitting = underLoading();
  private readonly finishing = underLoading(this.lastChange);

  readonly queueType = this.appNavCtrl.getParams<'quarnel-vtq/examination'>()!.queueType;
  readonly isQueueA = Number(this.queueType) === VtqQueueType.ExaminationA;
  readonly states = VtqQueueState;
  readonly itemIcon = itemIcon;
  /** Pictures and steps of the start. */
  readonly steps = ['点击开始体检按钮', '未轮到使用设备请先等待', '轮到使用设备，开始线下检查', '完成体检，查看报告'];

  /** Whose examination it is. */
  user: UserDetailInfo = {};
  /** Under which the user queues: in queue A, it is an id of the client firm. */
  private userId?: Id;
  place = new QueuePlace();
  /** Of the examination that is under way. */
  endDate = 0;

  /** What changes the place is on its way: answers say how it was before. */
  private isChanging = false;
  private asked = 0;
  private heard = 0;

  private readonly userIds = new Subject<Id | undefined>();
  private readonly questions = new Subject<void>();
  private readonly turnOver = new Subject<void>();

  /** Only members of the client firm get into queue A. */
  readonly login = loaded(() =>
    this.server.authorize(this.user.phone ?? '').pipe(tap(({ examUserId }) => this.listenAs(examUserId))),
  );
  readonly vouchers = loaded(() => this.server.preQueue(VtqQueueType.ExaminationB));
  readonly list = loaded(() => this.server.getList(this.queueType, this.place.orderNumber!));

  constructor() {
    this.userIds
      .pipe(
        switchMap((userId) => (userId === undefined ? EMPTY : this.answersFor(userId))),
        takeUntilDestroyed(),
      )
      .subscribe((place) => {
        if (this.isChanging) return;
        this.lastChange.isOpen = false;
        if (place) this.take(place);
        // Whoever has lost the place would wait for ever.
        else if (this.place.state !== NotQueued) this.take({ state: NotQueued });
      });
    userChanges().subscribe(() => this.forget());
  }

  ionViewWillEnter(): void {
    this.user = this.stateService.getState(userDetailInfoState.stateName);
    if (this.isQueueA) {
      if (!this.login.isThere) void this.login.refresh();
      return;
    }
    void this.vouchers.refresh();
    if (this.userId === undefined) this.listenAs(this.user.userId);
  }

  /** The button "开始体检". */
  async start(): Promise<void> {
    if (this.isQueueA) await this.presentIsQuarnelVipModal();
    else await this.presentVoucherModal();
  }

  buy(): void {
    void this.appNavCtrl.startModule('mall/experience-voucher/experience-voucher-detail');
  }

  vip(): void {
    void this.appNavCtrl.startModule('mall/vip-member/health-house-vip');
  }

  routeQuestionnarie(): void {
    const params = { backPage: 'quarnel-vtq/examination' };
    void this.appNavCtrl.push('quarnel-vtq/health-questionnarie-master/0', params);
  }

  itemSelected({ vtqExaminationItemName: title, vtqExaminationItemId: examItemId }: VtqExamItem): void {
    const { queueType, place } = this;
    const params = { orderNumber: place.orderNumber, title, examItemId, queueType };
    void this.appNavCtrl.push('quarnel-vtq/item-detail', params);
  }

  async presentQuitQueue(): Promise<void> {
    const choice = await this.modalUtils.openDialog<VtqConfirmation>(ModalConfirmComponent, { quitQueue: true });
    if (choice !== VtqConfirmation.Done) return;
    const { examQueueId, orderNumber } = this.place;
    const quit = this.server.quitQueue(this.queueType, this.userId!, orderNumber!).pipe(
      tap(() => {
        this.examEndTimes.remove(examQueueId);
        this.place = new QueuePlace();
      }),
    );
    const texts = { success: '放弃体检成功', failure: '放弃体检错误', onlySets: true };
    if (await this.quitting(() => this.changePlace(quit), texts)) this.appNavCtrl.back(HOME);
  }

  /** The button "完成体检". */
  async handleSubmit(): Promise<void> {
    const isMeasured = () => this.list.value?.some(({ saveBeforeFlag }) => saveBeforeFlag);
    // The machines may be further than the page has heard.
    if (!isMeasured() && !(await this.list.renew())) return;
    if (isMeasured()) await this.done();
    else void this.toastUtils.showToast('请至少完成1项检测');
  }

  private async presentIsQuarnelVipModal(): Promise<void> {
    this.dataInit();
    const { quarnelUserFlag: isQuarnelVip, waitingNumber } = this.login.value!;
    const props = { isQuarnelVip, lineUpNum: this.place.lineUpNum ?? waitingNumber };
    const answer = await this.modalUtils.openDialog<VtqLineUp>(ModalLineUpComponent, props);
    if (answer?.state === VtqLineUpState.Confirmed) await this.addQueue();
  }

  private async presentVoucherModal(): Promise<void> {
    // Whoever comes back with a new voucher may tap before the page has heard of it.
    if (!(await this.vouchers.renew())) return;
    const props = { ...this.vouchers.value, userName: this.user.name };
    const choice = await this.modalUtils.openDialog<VtqVoucherChoice>(ModalExaminationBConfirmComponent, props);
    if (choice === VtqVoucherChoice.BuyVoucher) this.buy();
    if (choice === VtqVoucherChoice.BecomeVip) this.vip();
    if (choice === VtqVoucherChoice.TakeNumber) await this.addQueue();
  }

  private async addQueue(): Promise<void> {
    this.examEndTimes.remove(this.place.examQueueId);
    const add = this.server.addQueue(this.queueType, this.userId!).pipe(tap((place) => this.place.join(place)));
    await this.adding(() => this.changePlace(add), { failure: '数据异常' });
  }

  /** Answers that come meanwhile say how it was before. Afterwards the server is asked, whatever has come of the change. */
  private changePlace<T>(change: Observable<T>): Observable<T> {
    return defer(() => {
      this.isChanging = true;
      return change;
    }).pipe(
      finalize(() => {
        this.isChanging = false;
        this.heard = this.asked;
        this.dataInit();
      }),
    );
  }

  private listenAs(userId: Id | undefined): void {
    this.userId = userId;
    this.userIds.next(userId);
  }

  /**
   * The place of a user, now and whenever it may have changed. The latest answer counts, however late an earlier one
   * comes.
   */
  private answersFor(userId: Id): Observable<VtqQueueInfo | null> {
    return merge(this.questions, this.queueNews.about(this.queueType, userId)).pipe(
      startWith(undefined),
      mergeMap(() => {
        const turn = ++this.asked;
        return this.server.myQueueInfo(this.queueType).pipe(
          catchError(() => EMPTY),
          filter(() => turn > this.heard),
          tap(() => (this.heard = turn)),
        );
      }),
    );
  }

  /** Asks how far the user has come. */
  private dataInit(): void {
    this.questions.next();
  }

  private take(answer: KnownPlace): void {
    const { isKnown, isTurnOver, loss } = this.place.take(answer);
    if (isTurnOver) this.turnOver.next();
    if (loss) void this.alertUtils.showAlert({ message: loss });
    if (!isKnown) this.handleExamState(this.place);
  }

  private handleExamState(place: QueuePlace): void {
    const { state, examQueueId, panel } = place;
    if (state === Called) {
      this.examEndTimes.remove(examQueueId);
      // The turn goes on, whichever page is on its way to the screen.
      const options = { isOfApp: true };
      void this.modalUtils.openDialog(ModalLineUpConfirmComponent, { place, turnOver: this.turnOver }, options);
    } else if (panel === 'examination') {
      if (!this.list.loading) void this.list.refresh();
      if (state !== Measured) {
        this.endDate = this.examEndTimes.of(examQueueId!);
        return;
      }
      timer(BEFORE_FINISHING)
        .pipe(takeUntilDestroyed(this.destroyRef))
        // By then it may have been given up, or another person be in.
        .subscribe(() => place === this.place && void this.done());
    } else {
      this.list.forget();
      if (!this.isQueueA && !this.vouchers.loading) void this.vouchers.refresh();
    }
  }

  /** Closes the examination on the server, which makes a report of it. */
  private async done(): Promise<void> {
    const { place } = this;
    const { examQueueId } = place;
    if (place.isDone) return;
    const finish = () => {
      place.doneId = examQueueId;
      const finishing = this.server.finishExamAnon(this.queueType).pipe(
        tap({
          next: () => this.updateQueueClose(examQueueId!),
          error: () => (place.doneId = undefined),
        }),
      );
      return this.changePlace(finishing);
    };
    const finished = await this.finishing(finish, { failure: '完成失败' });
    // The page may have turned to another person before it was shown again.
    if (finished && place === this.place) await this.presentDone(finished.vtqPhysicalExaminationMainId);
  }

  /** The next one waits for it, also while another page covers this one. */
  private updateQueueClose(examQueueId: Id): void {
    this.examEndTimes.remove(examQueueId);
    this.server
      .updateQueueClose(examQueueId)
      .pipe(finalize(() => this.dataInit()))
      .subscribe({
        next: () => console.log('体检关闭成功'),
        error: (error: unknown) => console.warn('体检关闭失败', error),
      });
  }

  private async presentDone(examMainId: Id): Promise<void> {
    const options = { backdropDismiss: false };
    const choice = await this.modalUtils.openDialog<VtqConfirmation>(ModalConfirmComponent, { isEnd: true }, options);
    if (choice === VtqConfirmation.Done) {
      const params = { examMainId, pageType: VtqPageType.Examination, hideBackButton: true };
      void this.appNavCtrl.push('quarnel-vtq/exam-detail', params);
    } else if (choice === VtqConfirmation.Dismissed) {
      this.appNavCtrl.back(HOME);
    }
  }

  /** Another person is in, who has a place of their own. The page asks for it when it shows again. */
  private forget(): void {
    this.listenAs(undefined);
    this.place = new QueuePlace();
    for (const answer of [this.login, this.vouchers, this.list]) answer.forget();
  }
}

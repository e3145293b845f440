import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { whenPublished } from '@core/events/when-published';
import { type Id, RequestFailure } from '@core/http/server-reply';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { Platform } from '@ionic/angular/platform';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { loaded } from '@shared/loading/loaded';
import { catchError, of, switchMap, tap } from 'rxjs';
import {
  type AdviceDraft,
  SaveDiagnosePopoverComponent,
} from '../../components/save-diagnose-popover/save-diagnose-popover.component';
import { VideoLineComponent } from '../../components/video-line/video-line.component';
import { VideoDoctorServer } from '../../video-doctor.server';
import { VideoOrderState } from '../../video-order';
import { VideoQueue } from '../../video-queue';

/** The platform has refused; otherwise there was no word from it. */
const hasAnswered = (error: unknown) => !RequestFailure.of(error).cause;

function noPlaceWhereRefused(error: unknown) {
  if (hasAnswered(error)) return of(null);
  throw error;
}

export interface OrderMainDetailParams {
  roleType?: UserRoleType;
  orderMainId?: Id;
}

/**
 * A video consultation from beginning to end. The patient fills in the questionnaire, waits in the queue and enters the
 * room; the doctor reads, enters the same room, and writes advice afterwards.
 */
@Component({
  selector: 'order-main-detail-page',
  imports: [AppSharedModule],
  templateUrl: './order-main-detail.page.html',
  styleUrl: './order-main-detail.page.css',
})
export class OrderMainDetailPage implements ViewWillEnter, ViewWillLeave {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly storage = inject(LocalStorageBase);
  private readonly environment = inject(ENVIRONMENT);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly videoServer = inject(VideoDoctorServer);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'health-management/video-doctor/order-main-detail'>() ?? {};
  readonly roleType = this.params.roleType ?? UserRoleType.Patient;
  readonly isDoctor = this.roleType !== UserRoleType.Patient;

  readonly order = loaded(() => this.findOrder());
  readonly queue = new VideoQueue({
    waits: () => void this.showQueue(),
    calledIn: (roomNo) => void this.enterRoom(roomNo),
    failed: (error) => void (hasAnswered(error) && this.checkOrder()),
  });
  readonly draft: AdviceDraft = { doctorDiagnose: '' };

  private readonly userId = this.stateService.getState(userDetailInfoState.stateName).userId!;
  /** The order whose questionnaire was submitted during this visit. */
  private answeredOrderId?: Id;
  /** The order with which the patient has gone into the queue. Phones end apps that wait, and those behind a video. */
  private queuedOrderId = this.storage.getItem<Id>(`video-queue-${this.userId}`);
  private isOnScreen = false;
  private isQueueShown = false;
  isInRoom = false;

  constructor() {
    askBeforeLeaving(() => this.draft);
    // The doctor's advice comes while the patient waits for it here.
    whenPublished('videoOrder:update', () => this.isOnScreen && this.order.refresh());
    inject(DestroyRef).onDestroy(() => this.queue.leave());
    // WeChat says nothing to whoever comes back through the task switcher, and may go on with the video.
    inject(Platform)
      .resume.pipe(takeUntilDestroyed())
      .subscribe(() => (this.isInRoom = false));
  }

  get isQuestionnaire(): boolean {
    return !!this.order.value && (this.answeredOrderId === this.order.value.id || this.isQueued);
  }

  /** For all that is known here, a doctor is waiting for the patient, or will be. */
  get isQueued(): boolean {
    return !this.isDoctor && !!this.order.value && this.queuedOrderId === this.order.value.id;
  }

  get isOngoing(): boolean {
    return this.order.value?.state === VideoOrderState.Ongoing;
  }

  get isVideoOver(): boolean {
    return this.order.value?.state === VideoOrderState.Summary;
  }

  get isVideoOffered(): boolean {
    return (this.isDoctor || this.isQuestionnaire) && !this.isVideoOver && !this.order.value?.doctorDiagnose;
  }

  ionViewWillEnter(): void {
    this.isOnScreen = true;
    if (this.queue.isOpen) void this.showQueue();
    // The patient may have chosen another person meanwhile, whom the questionnaire has to name.
    else if (this.order.value && !this.isDoctor) void this.order.renew();
    else void this.order.refresh();
  }

  ionViewWillLeave(): void {
    this.isOnScreen = false;
  }

  async openQuestionnaire(): Promise<void> {
    const { roleType } = this;
    const orderMainDetail = this.order.value!;
    const address = 'health-management/video-doctor/video-questionnaire';
    const { result } = await this.appNavCtrl.push(address, { orderMainDetail, roleType });
    if (await result) this.answeredOrderId = orderMainDetail.id;
  }

  startVideo(): void {
    const { id, roomNo } = this.order.value!;
    if (!this.isDoctor) {
      this.keepPlace(id);
      this.queue.enter(() => this.askForPlace());
    } else if (roomNo) {
      void this.enterRoom(roomNo);
    } else {
      void this.toastUtils.showToast('视频诊室还没有准备好，请稍后再试');
      void this.order.refresh();
    }
  }

  /** What is written stays until the platform has it, however the popover closes. */
  async writeAdvice(): Promise<void> {
    const options = { cssClass: 'bottomCss', componentProps: { draft: this.draft } };
    const written = await this.popoverUtils.openPopover<AdviceDraft>(SaveDiagnosePopoverComponent, options);
    const doctorDiagnose = written?.doctorDiagnose.trim();
    if (!doctorDiagnose) return;
    if (!(await this.alertUtils.confirm({ header: '提醒', message: '确定提交吗？' }))) return;
    const save = () => this.videoServer.saveDoctorDiagnose(doctorDiagnose, this.order.value!.id);
    const message = await this.underLoading(save, { onlySets: true });
    if (message === undefined) return;
    void this.toastUtils.showToast(message || '保存成功');
    this.appNavCtrl.pop();
  }

  private findOrder() {
    const { orderMainId } = this.params;
    if (this.isDoctor) return orderMainId ? this.videoServer.getPVOrderMainDetail(orderMainId) : of(null);
    return this.videoServer
      .saveOrGetPVOrderMain()
      .pipe(switchMap((order) => (order ? this.videoServer.getPVOrderMainDetail(order.id) : of(null))));
  }

  /** Whoever has left the room for a while, or was too late for it, finds the consultation over. */
  private async checkOrder(): Promise<void> {
    if ((await this.order.refresh()) && !this.isVideoOffered) this.queue.leave();
  }

  /** Covers the page until the patient is called in, or gives up the place. */
  private async showQueue(): Promise<void> {
    if (this.isQueueShown || !this.isOnScreen) return;
    this.isQueueShown = true;
    const isCalledIn = await this.modalUtils.openDialog<boolean>(VideoLineComponent, { queue: this.queue });
    this.isQueueShown = false;
    // Whoever goes to another page, as by a notification, keeps the place.
    if (!isCalledIn && this.isOnScreen) await this.leaveQueue();
  }

  private async leaveQueue(): Promise<void> {
    const { line } = this.queue;
    this.queue.leave();
    const cancel = () =>
      // Whoever leaves before the first answer may have a place all the same, for which a doctor would wait.
      (line ? of(line) : this.askForPlace().pipe(catchError(noPlaceWhereRefused))).pipe(
        switchMap((place) => (place ? this.videoServer.cancelPhoneVideoLine(place.id) : of(null))),
        tap(() => this.keepPlace(null)),
      );
    await this.underLoading(cancel, {
      success: '取消成功',
      failure: '取消排队没有收到答复，请检查网络',
      onlyReads: true,
    });
  }

  private askForPlace() {
    return this.videoServer.saveOrUpdateLineDetail(this.userId, this.queuedOrderId!);
  }

  private keepPlace(orderId: Id | null): void {
    this.queuedOrderId = orderId;
    this.storage.setItem(`video-queue-${this.userId}`, orderId);
  }

  /** WeChat shows the room, and hands something back when the video was held. */
  private async enterRoom(roomNo: Id): Promise<void> {
    if (this.isInRoom) return;
    this.isInRoom = true;
    const room = {
      userName: settings.videoRoomProgram,
      path: `pages/webrtc-room/room/room?roomId=${roomNo}&userId=${this.userId}`,
      type: this.environment.production ? ('release' as const) : ('preview' as const),
    };
    try {
      if (await phoneBridge().wechat.launchMiniProgram(room)) await this.comeFromRoom();
    } catch (error) {
      await this.alertUtils.showAlert({ message: error instanceof Error ? error.message : String(error) });
    } finally {
      this.isInRoom = false;
    }
  }

  private async comeFromRoom(): Promise<void> {
    const { id } = this.order.value!;
    const order = await this.underLoading(() => this.videoServer.getPVOrderMainDetail(id), { onlyReads: true });
    if (!order) return;
    this.order.value = order;
    if (!this.isDoctor && this.isVideoOver) void this.toastUtils.showToast('本次问诊已结束，稍后医生会给出会诊建议');
  }
}

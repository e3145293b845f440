/*
 * Decides what a patient can do at the door of a community and carries it out. The label and the
 * permission to join are derived from the community passed in, on each read, so changing its
 * application state changes the button at once. `joinGroup` either opens the dialog for a reason
 * and submits an application, or goes straight to the purchase. The page hears of the result
 * through two events, one after a purchase and one when the shown community may be stale. Asking a
 * question and reading the rules are separate ways out to other pages.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import { AppSharedModule } from '@shared/app-shared.module';
import { map } from 'rxjs';
import { termsToAsk } from '../../../questions/question-offer';
import { QuestionServer } from '../../../questions/question.server';
import { buyMembership } from '../../buy-membership';
import { type ExpertCircle, needsReview } from '../../community';
import { ApplyState } from '../../membership';
import { MembershipServer } from '../../membership.server';
import { ExamReasonComponent } from '../exam-reason/exam-reason.component';

/** What a patient reads on the way into a community whose doctor decides who joins. */
const applicationLabels: Record<number, string> = {
  0: '申请加入社区',
  [ApplyState.Pending]: '等待审核中',
  [ApplyState.Agreed]: '医生已同意，去支付',
  [ApplyState.Refused]: '已拒绝',
};

/**
 * Joins a community, renews a membership, and lets a member ask. Tells its page when the community has to be loaded
 * again.
 */
@Component({
  selector: 'patient-view-buttons-component',
  imports: [AppSharedModule],
  templateUrl: './patient-view-buttons.component.html',
  styleUrl: './patient-view-buttons.component.css',
})
export class PatientViewButtonsComponent {
  private readonly membershipServer = inject(MembershipServer);
  private readonly questionServer = inject(QuestionServer);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  /**
   * Inside the initializer, `underLoading` is the imported function; the field of the same name
   * holds what it returns.
   */
  private readonly underLoading = underLoading();
  /**
   * The arrow function reads `outdated` only when it is called, so it does not matter that this
   * emitter is initialized further down.
   */
  private readonly buyMembership = buyMembership(() => this.outdated.emit());
  readonly clientOrgShow = clientOrgShow();

  @Input({ required: true }) groupInfo!: ExpertCircle;
  @Output() readonly update = new EventEmitter<void>();
  /** The community may not be as it is shown here. */
  @Output() readonly outdated = new EventEmitter<void>();

  /** To the rules of the communities. */
  isAgree = false;

  /**
   * An expired membership does not count, though `isJoin` is still set.
   */
  get isMember(): boolean {
    return !!this.groupInfo.isJoin && !this.groupInfo.expiredFlag;
  }

  /** 0 without an application. */
  private get applyState(): number {
    // The state can arrive as text. Without the conversion "0" would be truthy and pass for an
    // open application.
    return Number(this.groupInfo.applyState ?? 0);
  }

  get showBtnText(): string {
    // State 3 has no entry among the labels, so the text is empty. Where no review is needed, the
    // application state does not affect the label.
    if (needsReview(this.groupInfo)) return applicationLabels[this.applyState] ?? '';
    return this.groupInfo.expiredFlag ? '续费' : '加入社区';
  }

  /** An application that waits, or has ended, leaves nothing to do. */
  get canJoin(): boolean {
    // States 0 and 2 pass; 1, 3 and 4 do not.
    return !this.applyState || this.applyState === ApplyState.Agreed;
  }

  /**
   * The checks run from cheap to binding: first whether joining is possible, then consent, then
   * the way in.
   */
  async joinGroup() {
    if (!this.canJoin) return;
    if (!this.isAgree) return this.toastUtils.showToast('请仔细阅读社区条例后点击同意按钮');
    // After `canJoin`, a state other than 0 can only be 2, an agreed application, which goes on to
    // payment. With review and state 0, the reason is asked for first.
    if (!needsReview(this.groupInfo) || this.applyState) return this.create();
    const closedWith = await this.modalUtils.openDialog<{ reason: string }>(ExamReasonComponent);
    // Closing the dialog without a reason sends nothing.
    if (closedWith?.reason) await this.submit(closedWith.reason);
  }

  async submit(applyReason: string) {
    const { groupInfo } = this;
    const { expertCircleId, feePerYear: money, userId: ownerId } = groupInfo;
    // The application names the yearly fee `money` and the community's `userId` as its owner.
    const application = { applyReason, expertCircleId, money, ownerId, state: ApplyState.Pending };
    const apply = () => this.membershipServer.applyCircleByPatient(application);
    // Where no answer says how the application stands, the community does.
    const look = async () => {
      this.outdated.emit();
      return true;
    };
    const reply = await this.underLoading(apply, { refused: '申请失败', look });
    if (!reply) return;
    // Writes into the object that the page passed in, so the button turns to waiting without a
    // reload, and a second tap is stopped by `canJoin`.
    groupInfo.applyState = ApplyState.Pending;
    if (reply.msg) await this.toastUtils.showToast(reply.msg);
  }

  private async create() {
    const { outcome } = await this.buyMembership(this.groupInfo);
    // Emits for every outcome but a refusal, so an unpaid order also makes the page hear of it.
    if (outcome !== 'refused') this.update.emit();
  }

  async routerSubmitQuestion() {
    const { expertCircleId } = this.groupInfo;
    const ask = () => this.questionServer.getAskFreeCondition(expertCircleId).pipe(map(({ data }) => required(data)));
    const terms = await this.underLoading(ask, { failure: '获取提问参数失败', onlyReads: true });
    // The community's id is spread in last, so it wins over a field of that name in the reply.
    if (terms) await this.appNavCtrl.push('group/submit-question', termsToAsk({ ...terms, expertCircleId }));
  }

  routerQuestionDetail() {
    const { expertCircleId } = this.groupInfo;
    return this.appNavCtrl.push('group/question-detail', { expertCircleId, viewerRole: 'patient' });
  }

  routerGroupRules() {
    return this.appNavCtrl.push('group/group-rules');
  }
}

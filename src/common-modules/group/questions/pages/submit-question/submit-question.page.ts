import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import { clientOrgShow } from '@core/state/client-org';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { loaded } from '@shared/loading/loaded';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { map } from 'rxjs';
import { GroupServer } from '../../../group.server';
import type { AskFreeCondition, QuestionOrder } from '../../question';
import { questionOffer } from '../../question-offer';
import { QuestionServer } from '../../question.server';

const hint = '请写清患者性别、年龄；描述症状、病史、诊疗经过等，您可以拍照上传患处照片或检查单(最多9张)';
const refundHint = '。若48小时内没有医生回答您的问题，本次提问费将全额退还。';

/** A payment was late, and what it was for has been changed since. */
const earlierIsAsked =
  '上次提交的问题已经支付，医生收到的是当时的内容。您之后写的内容还在这里，可以作为下一个问题提交。';

function withOffer(terms?: AskFreeCondition | null) {
  const offer = terms && questionOffer(terms);
  return offer && { ...terms, offer };
}

/** Asks a question in a community, for free or for a fee. */
@Component({
  selector: 'submit-question-page',
  imports: [AppSharedModule, PicturesToSendComponent],
  templateUrl: './submit-question.page.html',
  styleUrl: './submit-question.page.css',
})
export class SubmitQuestionPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(QuestionServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly groupServer = inject(GroupServer);
  private readonly alertUtils = inject(AlertUtils);
  readonly clientOrgShow = clientOrgShow();
  private readonly orderAndPay = orderAndPay();

  private readonly params = this.appNavCtrl.getParams<'group/submit-question'>()!;
  private readonly expertCircleId = this.params.expertCircleId;
  /** Nothing can be sent before they are known. */
  readonly terms = loaded(
    () => this.server.getAskFreeCondition(this.expertCircleId).pipe(map(({ data }) => required(withOffer(data)))),
    { given: withOffer({ ...this.params, extraFeePerQuestion: this.params.money }), failure: '获取提问参数失败' },
  );
  private readonly circle = loaded(
    () => this.groupServer.getCircleDetail(this.expertCircleId).pipe(map(({ data }) => data)),
    { failure: '' },
  );
  content = '';
  imgList: string[] = [];
  /** Where patients are not asked, the pictures always go into their records. */
  isSavePicToHealth = this.clientOrgShow();
  readonly placeholder = this.clientOrgShow() ? hint : hint + refundHint;

  constructor() {
    askBeforeLeaving(() => [this.content, this.imgList]);
    whenPublished('payment:news', () => this.terms.refresh());
  }

  get canSubmit(): boolean {
    return !!this.terms.value && !!(this.content.trim() || this.imgList.length);
  }

  ionViewWillEnter() {
    void this.terms.refresh();
    void this.tellFormerMember();
  }

  /** Whoever has moved to another community keeps the conversation. Where that is not known, the server decides. */
  private async tellFormerMember() {
    // The answer to a former entry would ask once more. Nothing waits for it.
    if (!(await this.circle.renew({ overlay: false })) || this.circle.value?.isJoin !== false) return;
    const message = `您已不是[${this.circle.value.name}]智慧社区的成员，加入后才能提问。`;
    if (await this.alertUtils.confirm({ header: '提示', message, okText: '去加入' }))
      void this.appNavCtrl.push(`group/group-viewer/${this.expertCircleId}/patient`);
  }

  async submit() {
    const { money } = this.terms.value!.offer;
    const order: QuestionOrder = {
      expertCircleId: this.expertCircleId,
      money,
      questionContent: this.content,
      orderFrom: 'app',
      ...(this.imgList.length && { questionImages: this.imgList.join() }),
      ...(this.imgList.length && this.isSavePicToHealth && { remark: 'ocr' }),
    };
    const { outcome } = await this.orderAndPay(() => this.server.createQuestionOrderMain(order), {
      orderType: OrderType.SubmitQuestion,
      thing: this.expertCircleId,
      content: [this.content, this.imgList],
      orderSum: money,
      earlier: earlierIsAsked,
      failure: '提交失败',
    });
    // What was free may have been used up while the patient was writing: the page then names the price.
    if (outcome !== 'free' && outcome !== 'paid') {
      void this.terms.refresh();
      return;
    }
    void this.toastUtils.showToast('问题提交成功');
    this.appNavCtrl.pop();
  }
}

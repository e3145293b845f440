import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { RequestFailure, required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { loaded } from '@shared/loading/loaded';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { tap } from 'rxjs';
import { ConsultationServer } from '../../consultation.server';
import type { RelationAccount } from '../../inquiry';
import { inquiryOffer } from '../../inquiry-offer';

const noTexts = { text1: '', text2: '', text3: '' };

/** What an inquiry is made of, in the order in which the doctor reads it. */
const parts = [
  { name: 'text1', title: '主要症状', placeholder: '问诊的主要疾病、症状及其持续时间' },
  { name: 'text2', title: '发病经过', placeholder: '起病时间、缓急，症状的部位、性质，治疗的经过及演变情况等' },
  { name: 'text3', title: '问诊目的', placeholder: '您希望获得医生什么帮助？' },
] as const;

/** A payment was late, and what it was for has been changed since. */
const earlierIsAsked =
  '上次提交的问题已经支付，医生收到的是当时的内容。您之后写的内容还在这里，可以作为下一个问题提交。';

/**
 * The order says only who asks, so the text tells the doctor that somebody else is the patient. It names nobody: once
 * answered, an inquiry can be read by others.
 */
function onBehalfOf({ gender, age }: Partial<RelationAccount>): string {
  const ageText = (age ?? '') === '' ? '' : `${age}岁`;
  return `${['患者：亲友', gender, ageText].filter(Boolean).join('，')}。`;
}

/** Where a patient writes an inquiry to a doctor, and sends it for free or for a fee. */
@Component({
  selector: 'text-image-inquiry-create-page',
  imports: [AppSharedModule, PicturesToSendComponent],
  templateUrl: './text-image-inquiry-create.page.html',
  styleUrl: './text-image-inquiry-create.page.css',
})
export class TextImageInquiryCreatePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly orderAndPay = orderAndPay();

  private readonly params = this.appNavCtrl.getParams<'text-image-inquiry/text-image-inquiry-create'>()!;
  /** The doctor's inquiry room. */
  readonly circleId = this.params.circleId;
  /** Terms that leave the price open are as good as none: the patient can try again, rather than find no button. */
  readonly circleInfo = loaded(
    () => this.server.getAskFreeCondition(this.circleId).pipe(tap((terms) => required(inquiryOffer(terms)))),
    { failure: '获取提问参数失败' },
  );

  readonly parts = parts;
  private readonly firstLine = this.params.patient ? onBehalfOf(this.params.patient) : '';
  content = { ...noTexts, text1: this.firstLine };
  imgList: string[] = [];

  constructor() {
    askBeforeLeaving(() => [this.content, this.imgList]);
    whenPublished('payment:news', () => this.circleInfo.refresh());
  }

  ionViewWillEnter(): void {
    void this.circleInfo.refresh();
  }

  get offer() {
    return inquiryOffer(this.circleInfo.value);
  }

  async submit(): Promise<void> {
    // Nobody pays for a question of blanks, or for the line that stood there at first.
    const texts = parts.map(({ name }) => this.content[name].trim());
    if (!texts.some((text) => text && text !== this.firstLine)) {
      void this.toastUtils.showToast('请至少填写一个基本信息');
      return;
    }
    const { money } = this.offer!;
    const order = {
      expertCircleId: this.circleId,
      money,
      questionContent: texts.join('*#*'),
      orderFrom: 'app' as const,
      ...(this.imgList.length && { questionImages: this.imgList.join() }),
    };
    const placing = () =>
      this.server.createQuestionOrderMain(order).pipe(tap({ error: (error) => this.renewTerms(error) }));
    const { outcome } = await this.orderAndPay(placing, {
      orderType: OrderType.SubmitQuestion,
      thing: this.circleId,
      content: [texts, this.imgList],
      orderSum: money,
      earlier: earlierIsAsked,
      failure: '提交失败',
    });
    if (outcome === 'free' || outcome === 'paid') this.submitSuccessCall();
    else if (outcome === 'earlier') void this.circleInfo.refresh();
  }

  /** The free follow-ups may have run out while the patient was writing: the button then names the price. */
  private renewTerms(error: unknown): void {
    if (RequestFailure.of(error).body.httpCode) void this.circleInfo.refresh();
  }

  private submitSuccessCall(): void {
    void this.toastUtils.showToast('问题提交成功');
    this.content = { ...noTexts };
    this.imgList = [];
    this.appNavCtrl.back('text-image-inquiry/text-image-inquiry-home');
  }
}

import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { TextImageInquiryCreatePage } from './text-image-inquiry-create.page';

it.each([
  ['nothing', null],
  ['no price', { freeAgainQuestions: 0 }],
])('lets the patient try again where the server answers with %s', async (_case, terms) => {
  const replies: Record<string, unknown> = { 'conversation/askFreeCondition': terms };
  const providers = [{ provide: ModalUtils, useValue: {} }];
  const stage = setStage(TextImageInquiryCreatePage, { params: { circleId: 9 }, replies, providers });
  await stage.enter();
  replies['conversation/askFreeCondition'] = { freeAgainQuestions: 0, extraFeePerQuestion: 30 };
  await stage.tap('加载失败，点击重试');
  expect(stage.text).toContain('￥30 向TA问诊');
});

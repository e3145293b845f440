/*
 * Checks that the inquiry form recovers from unusable terms and shows a new price when the free
 * follow-ups run out.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { TextImageInquiryCreatePage } from './text-image-inquiry-create.page';

/**
 * Hands back `replies` along with the stage, so a test can change what the server answers after
 * the form has opened.
 */
async function openForm(terms: unknown) {
  const replies: Record<string, unknown> = { 'conversation/askFreeCondition': terms };
  const stage = setStage(TextImageInquiryCreatePage, { params: { circleId: 9 }, replies });
  await stage.enter();
  return { stage, replies };
}

// Both cases leave the price unknown, so the form offers a retry instead of a send button.
it.each([
  ['nothing', null],
  ['no price', { freeAgainQuestions: 0 }],
])('lets the patient try again where the server answers with %s', async (_case, terms) => {
  const { stage, replies } = await openForm(terms);
  replies['conversation/askFreeCondition'] = { freeAgainQuestions: 0, extraFeePerQuestion: 30 };
  await stage.tap('点击重试');
  expect(stage.text).toContain('￥30 向TA问诊');
});

it('names the price once the free follow-ups have run out, and keeps what was written', async () => {
  const { stage, replies } = await openForm({ freeAgainQuestions: 1, extraFeePerQuestion: 30 });
  stage.page.content.text1 = '头痛';
  // The terms change on the server while the form still offers a free follow-up. The order then
  // fails with an HTTP code, which makes the page fetch the terms again; the written text must
  // survive that.
  replies['conversation/askFreeCondition'] = { freeAgainQuestions: 0, extraFeePerQuestion: 30 };
  replies['orderMain/createQuestionOrderMain'] = throwError(() => new RequestFailure({ httpCode: 500 }));
  await stage.tap('追问');
  expect(stage.text).toContain('￥30 向TA问诊');
  expect(stage.page.content.text1).toBe('头痛');
});

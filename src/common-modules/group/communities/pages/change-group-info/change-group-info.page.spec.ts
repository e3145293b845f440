/*
 * Checks what remains on the page when reloading fails after a payment attempt: the move if no
 * order was made, an error if one was.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { ChangeGroupInfoPage } from './change-group-info.page';

it.each([
  ['keeps a move that was not ordered', { msg: '名额已满' }, 300, '差价说明'],
  ['offers no move again that has been made', { orderId: 1, orderNo: '2027' }, 0, '加载失败'],
])('%s, when it cannot be loaded again', async (_title, order, diffMoney, shown) => {
  // The first row's reply has no `orderId`, only a message; the second has one and costs 0.
  const replies: Record<string, unknown> = {
    'circle/changeCirclePage': { info: { afterCircleId: 502, diffMoney, changeCircleState: 0 } },
    'circle/createChangeCircleOrderMain': order,
  };
  const stage = setStage(ChangeGroupInfoPage, { params: { changeCircleRecordId: 701 }, replies });
  await stage.enter();
  // Swapped after entering, so only the reload fails.
  replies['circle/changeCirclePage'] = throwError(() => new RequestFailure());
  await stage.tap('同意并付费');
  expect(stage.text).toContain(shown);
});

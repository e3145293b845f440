/*
 * Checks what a patient sees and may buy on the page of a community, on a stage that stands in for
 * the server, the address and the payment. Each test lines up the replies to the detail request in
 * a queue, and each load of the page takes the next one, so the order of the replies has to match
 * the order of the loads.
 */
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { RequestFailure } from '@core/http/server-reply';
import { PaymentResult } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import { setStage } from '@core/testing/stage';
import { of, throwError } from 'rxjs';
import { CircleIdentity } from '../../community';
import { GroupViewerPage } from './group-viewer.page';

describe('a community for a patient', () => {
  const member = { expertCircleId: 501, name: '肾友之家', feePerYear: 365, isJoin: true };

  // Takes a function, so that a second load can get another reply than the first.
  function open(getCircleDetail: () => unknown) {
    const replies = { 'circle/getCircleDetail': getCircleDetail };
    const paramMap = convertToParamMap({ expertCircleId: '501', viewerRole: 'patient' });
    return setStage(GroupViewerPage, {
      replies: { ...replies, 'circle/createExpandOrderMain': { orderId: 7, orderNo: 'N7' } },
      providers: [
        { provide: ActivatedRoute, useValue: { snapshot: { paramMap } } },
        { provide: PaymentService, useValue: { payAndTell: async () => PaymentResult.Success } },
      ],
    });
  }

  it('lets a member who has become a guest doctor ask and renew', async () => {
    const guest = { ...member, identity: CircleIdentity.Guest };
    const replies = [guest, { ...guest, expiredFlag: true }];
    const stage = open(() => replies.shift());
    await stage.enter();
    expect(stage.text).toMatch(/我的问答 ?提问/);
    // Entering again loads the details again and so takes the expired membership from the queue.
    await stage.enter();
    expect(stage.text).toMatch(/￥365.00 ?续费/);
  });

  it('sells no second year when the first is paid and the community cannot be loaded again', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The first reply serves the entry, the second the reload that follows the payment.
    const replies = [of({ ...member, willExpiredFlag: true }), throwError(() => new RequestFailure())];
    const stage = open(() => replies.shift());
    await stage.enter();
    await stage.tap('请点此续费');
    expect(stage.sent('circle/createExpandOrderMain')).toHaveLength(1);
    expect(stage.text).toContain('加载失败');
    expect(stage.text).not.toContain('续费');
  });
});

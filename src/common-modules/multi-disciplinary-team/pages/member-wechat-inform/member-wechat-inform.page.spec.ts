/*
 * Plays an invitation where the first request for a code and the first one to join are both lost,
 * and each is then repeated. It drives the phone form inside the page and looks at what was sent
 * and what the page shows at the end.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { By } from '@angular/platform-browser';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { JoinByPhoneComponent } from '@shared/forms/join-by-phone.component';
import { throwError } from 'rxjs';
import { MemberWechatInformPage } from './member-wechat-inform.page';

const codePath = 'message/sendVerificationAnon';
const joinPath = 'mdtGroupDoctor/joinGroup';

it('asks nothing before a code or the membership is asked for again, though no answer came', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const lost = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
  // Each request takes the next entry: the first gets no answer, which status 0 stands for, and
  // the second succeeds.
  const codes = [lost, {}];
  const joins = [lost, { code: 0 }];
  // With confirms set to false a question would be answered with no, and the repeated request
  // would be missing from the counts below.
  const stage = setStage(MemberWechatInformPage, {
    params: { groupId: 7, inviteType: '1' },
    replies: { [codePath]: () => codes.shift(), [joinPath]: () => joins.shift() },
    confirms: false,
  });
  const form = stage.fixture.debugElement.query(By.directive(JoinByPhoneComponent))
    .componentInstance as JoinByPhoneComponent;
  Object.assign(form, { phone: 13800002003, code: '246810' });
  for (const ask of [form.getCode, form.getCode, () => form.submit(), () => form.submit()]) {
    await ask();
    await stage.settle();
  }
  expect(stage.sent(codePath)).toHaveLength(2);
  // The invitation's text '1' has become the number 1 here.
  const membership = { mdtGroupId: 7, roleType: 1, phone: 13800002003, verificationCode: '246810' };
  expect(stage.sent(joinPath)).toEqual([membership, membership]);
  expect(stage.text).toContain('加入成功');
});

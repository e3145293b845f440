/*
 * Checks when a phone number needs a code, what is sent in each case, and how the button for the
 * code behaves. The helper open stores the login ids first, then sets up the page for a user with
 * a known phone and hands out its form.
 */
import { TestBed } from '@angular/core/testing';
import { unionIdState } from '@core/login/login-state';
import { StateService } from '@core/state/state.service';
import { setStage } from '@core/testing/stage';
import { UpdatePatientDataPage } from './update-patient-data.page';

const user = { userId: 7, faceUrl: 'face.png', name: '周建国', phone: '13800001001' };
const saved = 'user/saveOrUpdatePatient';
const invalid = '请输入有效的手机号码';

async function open(account: { mainUnionId: string; roleUnionId: string }, codeReply: object = {}) {
  const replies = { 'message/sendVerificationCode': codeReply, 'user/userDetailInfo': user };
  // Has to come before the page is made, which reads just once whether the account is the user's
  // own. Injecting the service already builds the testing module, hence the reset before setStage;
  // the test counts on the ids outlasting it.
  TestBed.inject(StateService).updateState(unionIdState.stateName, account);
  TestBed.resetTestingModule();
  const stage = setStage(UpdatePatientDataPage, { user, replies });
  await stage.enter();
  const { form } = stage.page.patient;
  return { stage, form };
}

/**
 * Equal ids mean that the account in use is the one that has logged in.
 */
const self = { mainUnionId: 'a', roleUnionId: 'a' };

// The first phone is the stored one, so its code is dropped. The second is new and goes out with
// its code. The others are stopped before sending: no code, a 2 as second digit, and ten digits
// instead of eleven.
it.each([
  ['13800001001', '246810', '', undefined],
  ['16600001001', '246810', '246810', undefined],
  ['16600001001', '', undefined, '验证码不能为空'],
  ['12800001001', '246810', undefined, invalid],
  ['1660000100', '246810', undefined, invalid],
])('the phone %s with the code "%s" is sent with "%s"', async (phone, code, sentCode, told) => {
  const { stage, form } = await open(self);
  Object.assign(form, { phone, verificationCode: code, name: '' });
  await stage.tap('保存');
  const expected = { faceUrl: 'face.png', name: '', phone, verificationCode: sentCode };
  await vi.waitFor(() => expect(stage.told).toEqual([told ?? '保存成功']));
  expect(stage.sent(saved)).toEqual(told ? [] : [expected]);
  expect(stage.closedWith).toHaveLength(told ? 0 : 1);
});

it('who acts for a relative does not change the phone', async () => {
  const { stage } = await open({ mainUnionId: 'a', roleUnionId: 'b' });
  // One input remains, and the stored phone still goes along with the save.
  expect(stage.element.querySelectorAll('ion-input')).toHaveLength(1);
  await stage.tap('保存');
  expect(stage.sent(saved)).toEqual([{ faceUrl: 'face.png', name: '周建国', phone: user.phone, verificationCode: '' }]);
});

// An answer with a msg is a refusal: the text is shown and the button stays as it was. An empty
// answer starts the countdown at 60.
it.each([
  [{}, '获取验证码成功', '重新获取(60)'],
  [{ msg: '发送过于频繁' }, '发送过于频繁', '获取验证码'],
])('the answer %j to the request for a code', async (reply, told, button) => {
  const { stage, form } = await open(self, reply);
  form.phone = '16600001001';
  stage.fixture.detectChanges();
  stage.element.querySelector<HTMLElement>('sms-code-row ion-button')!.click();
  await vi.waitFor(() => expect(stage.told).toEqual([told]));
  await vi.waitFor(() => expect(stage.text).toContain(button));
  // No second code goes out for the old number typed in between.
  for (const phone of [user.phone, '16600001001']) {
    form.phone = phone;
    stage.fixture.detectChanges();
  }
  expect(stage.text).toContain(button);
});

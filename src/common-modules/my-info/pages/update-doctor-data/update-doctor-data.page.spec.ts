/*
 * Checks which request each field of the doctor's page leads to, with what body, and what the user
 * is told. The helper open sets the page on a stage where alerts are caught instead of shown,
 * other pages answer as given by address, and the server as given by path. Most of the tests tap a
 * field, answer, and then compare the toasts and the bodies sent.
 */
import { AlertUtils } from '@core/overlays/alert-utils';
import { setStage } from '@core/testing/stage';
import type { AlertButton, AlertOptions } from '@ionic/angular';
import { Subject } from 'rxjs';
import { UpdateDoctorDataPage } from './update-doctor-data.page';

const user = { userId: 7, doctorId: 70, name: '林若溪', phone: '13800002001' };
const verified = 'doctor/updateAuthenticationDoctor';

/**
 * The given replies are spread last, so a test can replace the default answer for the user
 * details.
 */
function open(answers = {}, replies = {}) {
  let typed: AlertOptions = {};
  // Nothing appears on screen; the options are kept so that type can press a button of the alert.
  const showAlert = (options: AlertOptions) => void (typed = options);
  const stage = setStage(UpdateDoctorDataPage, {
    user,
    answers,
    replies: { 'user/userDetailInfo': user, ...replies },
    providers: [{ provide: AlertUtils, useValue: { showAlert } }],
  });
  const type = async (text: string) => {
    // The save button is the last one, after the one that cancels. Its handler gets the inputs by
    // name, here the one called text.
    void (typed.buttons!.at(-1) as AlertButton).handler!({ text });
    await stage.settle();
  };
  return { stage, type };
}

// Of the chosen entry only the id is sent: 12 arrives as departmentId, positionId or hospitalId,
// with no other field beside it.
it.each([
  ['科室', 'authentication/department-list', { departmentId: 12 }],
  ['职称', 'authentication/position-list', { positionId: 12 }],
  ['修改医院', 'authentication/hospital-list', { hospitalId: 12 }],
])('%s is chosen on a page of its own, and sent alone', async (name, address, change) => {
  const { stage } = open({ [address]: { id: 12, name: '新' } });
  await stage.tap(name);
  await vi.waitFor(() => expect(stage.told).toEqual(['修改成功']));
  expect(stage.sent(verified)).toEqual([change]);
});

it('nothing is sent for a picker that was left without a choice', async () => {
  const { stage } = open();
  await stage.tap('科室');
  expect([stage.sent(verified), stage.told]).toEqual([[], []]);
});

// A name goes to the verified data as userName, a phone to the doctor's record together with the
// id 70. An empty text is answered by a toast alone.
it.each([
  ['姓名', '林溪', verified, [{ userName: '林溪' }], '修改成功'],
  ['手机', '13900002001', 'doctor/saveOrUpdateDoctor', [{ id: 70, phone: '13900002001' }], '修改成功'],
  ['手机', '', 'doctor/saveOrUpdateDoctor', [], '请输入内容'],
])('%s typed as "%s"', async (name, text, path, sent, told) => {
  const { stage, type } = open();
  await stage.tap(name);
  await type(text);
  await vi.waitFor(() => expect(stage.told).toEqual([told]));
  expect(stage.sent(path)).toEqual(sent);
});

it('saves a name that was typed while a picture is on its way, once that has come', async () => {
  // Holds back the answer to the picture until next() is called. The name goes to another path, so
  // if it did not wait its turn, its toast would already be there at the first check.
  const saved = new Subject<object>();
  const { stage, type } = open({}, { 'doctor/saveOrUpdateDoctor': saved });
  void stage.page.onUploadFinished(['p.png']);
  await stage.tap('姓名');
  await type('林溪');
  expect(stage.told).toEqual([]);
  saved.next({});
  await vi.waitFor(() => expect(stage.told).toEqual(['修改成功', '修改成功']));
});

it('asks for nothing on entry, and for the details again once the page of the profile text has closed', async () => {
  const { stage } = open();
  await stage.enter();
  expect(stage.requests).toEqual([]);
  await stage.page.updateDoctorProfile();
  expect(stage.sent('user/userDetailInfo')).toHaveLength(1);
});

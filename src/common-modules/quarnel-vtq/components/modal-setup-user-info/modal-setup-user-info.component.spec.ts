/*
 * Runs the form with a prepared server reply and checks two things per row: the message that the
 * user sees, and what the dialog was closed with. A row that expects a message also expects no
 * closing.
 */
import { setStage } from '@core/testing/stage';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalSetupUserInfoComponent } from './modal-setup-user-info.component';

const complete = { phone: '+8613800002002', birth: '1980-12-02T00:00:00+08:00', gender: 1 };
/**
 * The date is sent on without time and zone, so the dialog closes with `1980-12-02`.
 */
const saved = { ...complete, birth: '1980-12-02' };

describe('the question for what the health house has to know', () => {
  it.each([
    [{ phone: '', birth: '', gender: 0 }, { code: 0 }, '请填写正确的手机号', []],
    [{ ...complete, phone: '1380' }, { code: 0 }, '请填写正确的手机号', []],
    [{ ...complete, birth: '' }, { code: 0 }, '请填写出生年月', []],
    [{ ...complete, gender: 3 }, { code: 0 }, '请选择性别', []],
    [complete, { code: 1 }, '提交失败', []],
    [complete, { code: 0 }, undefined, [saved]],
  ])('closes only with what the server has taken: %o %o', async (formData, reply, told, closedWith) => {
    const dismiss = vi.fn();
    const dialog = { dismiss, classList: document.createElement('div').classList };
    const stage = setStage(ModalSetupUserInfoComponent, {
      replies: { 'vtqPhysicalExaminationUserInfo/updateUserInfo': reply },
      providers: [{ provide: IonModalToken, useValue: dialog }],
    });
    // `ngOnInit` replaces `formData`, so values have to be put in after it has run.
    Object.assign(stage.page.formData, formData);
    await stage.tap('保存信息');
    expect(stage.told).toEqual(told ? [told] : []);
    // Flattening the argument lists turns no call into `[]`, and one call with the info into
    // `[saved]`.
    expect(dismiss.mock.calls.flat()).toEqual(closedWith);
  });
});

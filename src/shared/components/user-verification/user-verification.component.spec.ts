/*
 * Drives the dialog through `saveUserInfo()` with the server, the toasts and the modal replaced by
 * mocks. The table covers the ways a save can fail, each of which leaves the dialog open with one
 * message; the last test covers the save that succeeds and closes it.
 */
import { TestBed } from '@angular/core/testing';
import { Refusal, RequestFailure } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalController } from '@core/overlays/modal-controller';
import { ProfileProvider } from '@shared/health-record/server/profile.server';
import { of, throwError } from 'rxjs';
import { UserVerificationComponent } from './user-verification.component';

describe('the dialog for name and identity document', () => {
  const showToast = vi.fn();
  const save = vi.fn();
  const dismiss = vi.fn();
  let dialog: UserVerificationComponent;

  beforeEach(() => {
    vi.resetAllMocks();
    // The modal is a real element with a mocked `dismiss`, since the component's constructor also
    // sets `backdropDismiss` on it.
    TestBed.configureTestingModule({
      providers: [
        { provide: ModalController, useValue: {} },
        { provide: IonModalToken, useValue: Object.assign(document.createElement('ion-modal'), { dismiss }) },
        { provide: ToastUtils, useValue: { showToast } },
        { provide: ProfileProvider, useValue: { saveUserInfoVerification: save } },
      ],
    });
    const fixture = TestBed.createComponent(UserVerificationComponent);
    dialog = fixture.componentInstance;
    // Must come before the first `detectChanges()`, which runs `ngOnInit` and copies the name into
    // the form.
    dialog.username = '张';
    fixture.detectChanges();
  });

  const saved = { code: 0 };

  // Each row holds the form fields, the server's reply and the expected toast. An undefined reply
  // means that the checks stop the save before any request. A refusal shows its own message if it
  // has one, otherwise the general text.
  it.each([
    [{ username: '' }, undefined, '请输入姓名'],
    [{}, undefined, '请输入证件号'],
    [{ passport: '12345' }, undefined, '护照不正确'],
    [{ pass: '12345' }, undefined, '通行证不正确'],
    [{ otherpass: '12345' }, undefined, '证件不正确'],
    [{ passport: '123456' }, throwError(() => new Refusal({ msg: '已被使用' })), '已被使用'],
    [{ idCard: '1' }, throwError(() => new Refusal()), '请求错误'],
    [{ idCard: '1' }, throwError(() => new RequestFailure()), '服务器出错啦~~'],
  ])('with %o stays open and says why', async (form, reply, toast) => {
    save.mockReturnValue(reply);
    Object.assign(dialog.form, form);
    await dialog.saveUserInfo();
    expect(showToast.mock.calls).toEqual([[toast]]);
    expect(save).toHaveBeenCalledTimes(reply ? 1 : 0);
    expect(dismiss).not.toHaveBeenCalled();
  });

  it('sends the number of the chosen document alone, once, and closes', async () => {
    save.mockReturnValue(of({ data: saved }));
    dialog.form.passport = '123456';
    dialog.changePassType('pass');
    dialog.form.pass = '654321';
    // Both calls start before the first has finished, as with a double tap; only one may reach the
    // server.
    await Promise.all([dialog.saveUserInfo(), dialog.saveUserInfo()]);
    // The passport number typed earlier is gone because changing the type empties the other
    // documents' fields.
    expect(save.mock.calls).toEqual([[{ username: '张', idCard: '', passport: '', pass: '654321', otherpass: '' }]]);
    expect(dismiss).toHaveBeenCalledWith({ hasVerification: true });
  });
});

/*
 * Clicks the two picker buttons of a small host page and follows a picture from the picker through
 * the upload to `uploadFinish`. `show` replaces picker, uploader, toasts and overlay with doubles
 * shared by the tests, and resets them first, so a test gives its own behaviour to a double only
 * after calling it. Time is faked, and `turn` moves it on; the file input test goes back to real
 * time.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ImagePicker } from '@core/device/image-picker';
import { ImageUploader } from '@core/device/image-uploader';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { ToastUtils } from '@core/overlays/toast-utils';
import { LoadingController } from '@ionic/angular/loading-controller';
import { AvatarPickerDirective, ImagePickerDirective } from './image-picker.directive';

@Component({
  imports: [AvatarPickerDirective, ImagePickerDirective],
  template: `
    <button appImagePicker (uploadFinish)="uploaded.push($event)"></button>
    <button appAvatarPicker (uploadFinish)="uploaded.push($event)"></button>
  `,
})
class HostComponent {
  uploaded: string[][] = [];
}

describe('a button that uploads pictures', () => {
  const toasts: string[] = [];
  const overlay = { message: '', present: vi.fn(async () => undefined), dismiss: vi.fn() };
  const showPicker = vi.fn();
  const uploadImage = vi.fn();

  const show = (build = {}) => {
    vi.resetAllMocks();
    // Emptied in place, because the toast double keeps pushing into this same array.
    toasts.length = 0;
    showPicker.mockResolvedValue(['path']);
    TestBed.configureTestingModule({
      providers: [
        { provide: ENVIRONMENT, useValue: { ...settings.environment, ...build } },
        { provide: ImagePicker, useValue: { showPicker, ERR_NO_PIC_SELECTED: 'none' } },
        { provide: ImageUploader, useValue: { uploadImage } },
        { provide: ToastUtils, useValue: { showToast: async (text: string) => toasts.push(text) } },
        { provide: LoadingController, useValue: { create: async () => overlay } },
      ],
    });
    const fixture = TestBed.createComponent(HostComponent);
    fixture.detectChanges();
    const [picture, avatar] = fixture.nativeElement.querySelectorAll('button') as HTMLButtonElement[];
    return { picture, avatar, uploaded: fixture.componentInstance.uploaded };
  };

  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());
  const turn = (time = 0) => vi.advanceTimersByTimeAsync(time);

  it('uploads one at a time and shows that it is under way', async () => {
    const { picture, uploaded } = show();
    const messages: string[] = [];
    uploadImage.mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve(['address']), 1050)));
    picture.click();
    // This tap falls while the picker is open and the third while the upload runs; `onClick` drops
    // both.
    picture.click();
    await turn();
    picture.click();
    for (let tick = 0; tick < 10; tick++) {
      await turn(100);
      messages.push(overlay.message);
    }
    const shown = messages.filter(Boolean).map((message) => message.replace('图片上传中...', ''));
    // The first three ticks find no message yet. At 400 ms the text is 200 / π × atan(400 / 2500)
    // ≈ 10.1, shown as 10%, and at 1000 ms it is 24%; the steps get smaller as the curve flattens.
    expect(shown.join(' ')).toBe('10% 12% 14% 17% 19% 21% 24%');
    await turn(50);
    expect([showPicker.mock.calls, uploadImage.mock.calls, uploaded]).toEqual([[[{}]], [[['path']]], [['address']]]);
    expect(overlay.dismiss).toHaveBeenCalledOnce();
    // The timer that renews the percentage must end with the overlay.
    expect(vi.getTimerCount()).toBe(0);
  });

  // The directive itself speaks up when nothing is picked or when addresses are missing; for
  // another error of the picker no toast is expected from it. A failed upload counts as an empty
  // list, which is not emitted, so the page keeps the picture it has.
  it.each([
    ['nothing is picked', () => showPicker.mockRejectedValue('none'), ['未选择图片']],
    ['the camera fails', () => showPicker.mockRejectedValue(new Error()), []],
    ['the upload fails', () => uploadImage.mockRejectedValue(new Error()), ['传输错误']],
    ['the upload brings nothing back', () => uploadImage.mockResolvedValue([]), ['传输错误']],
  ])('keeps quiet towards the page when %s, and can be used again', async (_title, fail, told) => {
    const { avatar, uploaded } = show();
    fail();
    avatar.click();
    await turn();
    expect([toasts, uploaded]).toEqual([told, []]);
    // The second tap gets through only because `finally` has released `isPicking` after the
    // failure.
    showPicker.mockResolvedValue(['path']);
    uploadImage.mockResolvedValue(['address']);
    avatar.click();
    await turn();
    expect(uploaded).toEqual([['address']]);
    expect(showPicker).toHaveBeenLastCalledWith({ quality: 50, targetWidth: 500, targetHeight: 500, allowEdit: true });
  });

  it('hands over the pictures that arrived and says that some are missing', async () => {
    const { picture, uploaded } = show();
    showPicker.mockResolvedValue(['first', 'second']);
    uploadImage.mockResolvedValue(['address']);
    picture.click();
    await turn();
    // One address for two pictures brings both the toast and the event, since the list is short
    // but not empty.
    expect([toasts, uploaded]).toEqual([['传输错误'], [['address']]]);
  });

  it.each([
    { localServe: true },
    { platform: { buildTarget: BuildPlatform.Wechat } },
    { platform: { buildTarget: BuildPlatform.Webview } },
  ])('has a file input of its own where there is no phone to ask: %j', async (build) => {
    // The chosen file is read by a `FileReader`, for which the test waits in real time.
    vi.useRealTimers();
    const { picture, uploaded } = show(build);
    uploadImage.mockResolvedValue(['address']);
    const input = picture.querySelector('input')!;
    const opened = vi.fn();
    input.addEventListener('click', opened);
    picture.click();
    input.click();
    // The tap on the button is passed on to the input, and its click bubbles back to the button.
    // There the input is the target, so it is not passed on again: two taps, two openings.
    expect(opened).toHaveBeenCalledTimes(2);
    // `files` accepts nothing but a `FileList`, so a property of its own hides it on this input.
    Object.defineProperty(input, 'files', { value: [new File(['x'], 'x.png', { type: 'image/png' })] });
    input.dispatchEvent(new Event('change'));
    await vi.waitFor(() => expect(uploaded).toEqual([['address']]));
    expect([showPicker.mock.calls, uploadImage.mock.calls]).toEqual([[], [[['data:image/png;base64,eA==']]]]);
    // The input is hidden during the upload and has to come back, or no further picture could be
    // chosen.
    expect([input.hidden, toasts]).toEqual([false, []]);
  });
});

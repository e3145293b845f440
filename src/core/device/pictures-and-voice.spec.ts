/*
 * Runs picking, recording and uploading together against a simulated phone. Only the HTTP client
 * and the action sheet controller are replaced, so the real services pass paths and data URLs to
 * one another as they do in the app. The fake client notes each request in a shared list, which
 * the tests compare with what should have been sent.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { installPhoneStandIn } from '@phone-bridge/browser/phone-stand-in';
import type { DevicePlatform } from '@phone-bridge/phone-bridge';
import { of, throwError } from 'rxjs';
import { ImagePicker } from './image-picker';
import { ImageUploader } from './image-uploader';
import { RecordUtils } from './record-utils';

interface Upload {
  url: string;
  params: { base64ImageData?: string; base64Data?: string };
}

describe('pictures and voice', () => {
  const uploads: Upload[] = [];
  const actionSheet = { present: async () => undefined, onDidDismiss: vi.fn() };
  let buttons: { text: string; data: unknown }[];

  // Must run before the first service is injected in a test, as the platform settles which bridge
  // answers and how paths are treated.
  function start(platform: DevicePlatform) {
    window.phoneStandInSettings = {
      platform,
      picture: 'data:image/png;base64,cGljdHVyZQ==',
      recording: 'data:audio/wav;base64,dm9pY2U=',
    };
    installPhoneStandIn();
  }

  /** The user taps a button of the action sheet, or closes the sheet. */
  function choose(text?: string) {
    // The buttons are looked up only on dismissal, because the picker hands them over later, when
    // it creates the sheet. Without a text none matches, and the data is undefined as for a closed
    // sheet.
    actionSheet.onDidDismiss.mockImplementation(async () => ({ data: buttons.find((b) => b.text === text)?.data }));
    return TestBed.inject(ImagePicker).showPicker();
  }

  beforeEach(() => {
    // The list is emptied, not replaced, since it is a constant shared by all tests; the numbers
    // in the addresses start from 1 again.
    uploads.length = 0;
    for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockReturnValue();
    const request = (upload: Upload) => {
      uploads.push(upload);
      const { base64ImageData } = upload.params;
      // The picture's data steers the reply: "refused" fails the request, while "lost" succeeds
      // without an address, which the upload service turns into an error.
      if (base64ImageData === 'refused') return throwError(() => new Error('too large'));
      const fileUrl = base64ImageData === 'lost' ? undefined : `/files/${uploads.length}`;
      return of({ httpCode: 200, data: { fileUrl } });
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: HttpClientZelkorin, useValue: { request } },
        {
          provide: ActionSheetController,
          useValue: {
            // Keeps the buttons for choose() and returns the one fake sheet.
            create: async (options: { buttons: typeof buttons }) => ((buttons = options.buttons), actionSheet),
          },
        },
      ],
    });
  });
  afterEach(() => delete window.phoneStandInSettings);

  it.each(['Android', 'iOS'] as const)('uploads what was picked and recorded on %s', async (platform) => {
    start(platform);
    const paths = await choose('拍照');
    expect(paths).toEqual([expect.stringMatching(/^file:.*\.png$/)]);
    expect(await TestBed.inject(ImageUploader).uploadImage(paths)).toEqual(['/files/1']);

    const recorder = TestBed.inject(RecordUtils);
    await recorder.startRecord();
    await recorder.stopRecord();
    expect(await recorder.uploadAudio()).toEqual({ url: '/files/2' });
    // A picture is sent without the head of its data URL, a recording with it, because the second
    // operation reads the kind of file from there.
    expect(uploads.map(({ url, params }) => [url, params])).toEqual([
      ['upload/uploadImageBase64', { base64ImageData: 'cGljdHVyZQ==' }],
      ['upload/uploadFileBase64', { base64Data: 'data:audio/wav;base64,dm9pY2U=' }],
    ]);
  });

  it('reports a closed sheet and a camera left without a picture in the same way', async () => {
    start('Android');
    await expect(choose()).rejects.toBe('ERR_NO_PIC_SELECTED');
    // The settings are read again at the pick, so the change works after the installation.
    window.phoneStandIn!.settings.picture = null;
    await expect(choose('从手机相册选择')).rejects.toBe('ERR_NO_PIC_SELECTED');
  });

  it.each(['refused', 'lost'])('gives the addresses gained before an upload that was %s', async (second) => {
    start('iOS');
    const pictures = ['first', second, 'third'].map((data) => `data:image/png;base64,${data}`);
    expect(await TestBed.inject(ImageUploader).uploadImage(pictures)).toEqual(['/files/1']);
    // The third picture is never sent, as the loop ends with the second one's failure.
    expect(uploads).toHaveLength(2);
  });
});

/*
 * Gives callers one way to get a picture, whether it comes from the camera or the photo library.
 * On the phone an action sheet settles the source, the camera plugin delivers an address, and that
 * is turned into a path the app can read. A closed sheet and a missing picture both reject with
 * the same code, so callers need to check for only one value.
 */
import { Injectable, inject } from '@angular/core';
import { isInShell } from '@core/environment/environment';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { type CameraOptions, isAndroid, phoneBridge } from '@phone-bridge/phone-bridge';

/** Lets the user take a picture or choose one. Without a phone there is nothing to pick with. */
@Injectable({ providedIn: 'root', useFactory: () => (isInShell() ? new ImagePickerNative() : new ImagePicker()) })
export class ImagePicker {
  /** The failure of a pick that ended without a picture. */
  readonly ERR_NO_PIC_SELECTED = 'ERR_NO_PIC_SELECTED';

  /** Resolves with the paths of the pictures. */
  async showPicker(_options?: CameraOptions): Promise<string[]> {
    throw new Error('ImagePicker.showPicker: Not available.');
  }
}

@Injectable()
export class ImagePickerNative extends ImagePicker {
  private readonly actionSheetUtils = inject(ActionSheetUtils);

  override async showPicker(options?: CameraOptions): Promise<string[]> {
    // The sheet yields a function rather than a picture, so neither camera nor library starts
    // before the user has chosen.
    const pick = await this.actionSheetUtils.choose('选择', [
      { text: '拍照', value: () => this.startCamera(options) },
      { text: '从手机相册选择', value: () => this.openPhotoLib(options) },
    ]);
    // The bare string is thrown, not an Error, so callers compare the caught value itself with
    // this field.
    if (!pick) throw this.ERR_NO_PIC_SELECTED;
    return pick();
  }

  startCamera(options?: CameraOptions): Promise<string[]> {
    // The caller's options are spread last and override these defaults.
    return this.getPicture({
      quality: 100,
      destinationType: 'file',
      sourceType: 'camera',
      encodingType: 'jpeg',
      mediaType: 'picture',
      allowEdit: false,
      correctOrientation: false,
      saveToPhotoAlbum: false,
      ...options,
    });
  }

  openPhotoLib(options?: CameraOptions): Promise<string[]> {
    return this.getPicture({
      quality: 100,
      destinationType: 'file',
      sourceType: 'photoLibrary',
      allowEdit: false,
      ...options,
    });
  }

  private async getPicture(options: CameraOptions): Promise<string[]> {
    const { camera, filePath } = phoneBridge();
    const address = await camera.getPicture(options);
    if (!address) throw this.ERR_NO_PIC_SELECTED;
    // The list holds one path at most. Android's address is resolved to a file path; elsewhere it
    // is escaped, so "a b.jpg" becomes "a%20b.jpg".
    return [isAndroid() ? await filePath.resolveNativePath(address) : encodeURI(address)];
  }
}

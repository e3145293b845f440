import { Injectable, inject } from '@angular/core';
import { isInShell } from '@core/environment/environment';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { firstValueFrom } from 'rxjs';
import { UploadServerApis } from './upload.server';

/** Uploads pictures given as data URLs, which is what a page's own file input reads. */
@Injectable({ providedIn: 'root', useFactory: () => (isInShell() ? new ImageUploaderBase64() : new ImageUploader()) })
export class ImageUploader {
  private readonly server = inject(UploadServerApis);

  /**
   * Uploads one picture after the other and gives their addresses. The first failure ends the row, so the list may be
   * shorter than the one given, or empty; the call itself never fails.
   */
  async uploadImage(pictures: string[]): Promise<string[]> {
    const addresses: string[] = [];
    try {
      for (const picture of pictures) {
        const [, data = ''] = (await this.read(picture)).split('base64,');
        addresses.push(await firstValueFrom(this.server.uploadImageBase64(data)));
      }
    } catch (error) {
      console.warn('ImageUploader.uploadImage', error);
    }
    return addresses;
  }

  protected async read(picture: string): Promise<string> {
    return picture;
  }
}

/** Takes the paths of files on the phone as well. */
@Injectable()
export class ImageUploaderBase64 extends ImageUploader {
  protected override async read(picture: string): Promise<string> {
    if (picture.startsWith('data:')) return picture;
    console.log('ImageUploaderBase64', picture);
    const nameStart = picture.lastIndexOf('/') + 1;
    return phoneBridge().file.readAsDataURL(picture.slice(0, nameStart), picture.slice(nameStart));
  }
}

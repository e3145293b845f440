import { Injectable, inject } from '@angular/core';
import { isInShell } from '@core/environment/environment';
import { type MediaObject, isAndroid, phoneBridge } from '@phone-bridge/phone-bridge';
import { firstValueFrom } from 'rxjs';
import { UploadServerApis } from './upload.server';

/** Records the user's voice. `enabled` tells whether this build can. */
@Injectable({ providedIn: 'root', useFactory: () => (isInShell() ? new RecordUtilsNative() : new RecordUtils()) })
export class RecordUtils {
  readonly enabled: boolean = false;
  /** Of the latest recording. */
  fileName = '';

  /** Resolves once the recorder runs. */
  async startRecord(): Promise<void> {
    throw new Error('not implemented');
  }

  async stopRecord(): Promise<void> {
    throw new Error('not implemented');
  }

  /** Uploads the latest recording, or an earlier one. */
  async uploadAudio(_fileName?: string): Promise<{ url: string }> {
    throw new Error('not implemented');
  }
}

@Injectable()
export class RecordUtilsNative extends RecordUtils {
  override readonly enabled = true;
  dirPath = '';
  mediaData?: MediaObject;

  private readonly server = inject(UploadServerApis);

  override async startRecord(): Promise<void> {
    this.mediaData = this.createFileObj();
    try {
      await this.mediaData.startRecord();
    } catch (error) {
      console.warn('RecordUtilsNative.startRecord', error);
      throw error;
    }
  }

  override async stopRecord(): Promise<void> {
    try {
      await this.mediaData?.stopRecord();
    } catch (error) {
      console.warn('RecordUtilsNative.stopRecord', error);
      throw error;
    } finally {
      this.mediaData?.release();
    }
  }

  override async uploadAudio(fileName = this.fileName): Promise<{ url: string }> {
    const recording = await phoneBridge().file.readAsDataURL(this.dirPath, fileName);
    return { url: await firstValueFrom(this.server.uploadFileBase64(recording)) };
  }

  /** The media plugin takes the bare file name and stores it in the directory that `dirPath` names. */
  private createFileObj(): MediaObject {
    const { file, media } = phoneBridge();
    this.fileName = Date.now() + (isAndroid() ? '.mp3' : '.m4a');
    this.dirPath = isAndroid() ? file.externalRootDirectory : file.tempDirectory;
    return media.create(this.fileName);
  }
}

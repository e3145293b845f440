import { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { settings } from '@core/environment/settings';
import { TIME_LIMIT } from '@core/http/request-marks';
import { ServerApis } from '@core/http/server-apis';
import { type Observable, map } from 'rxjs';

/** In characters a millisecond. A large photo on a slow line takes minutes, and must not be cut off while it goes on. */
const SLOWEST = 20;

/** Stores files on the platform's file host; each operation gives the file's address there. */
@Injectable({ providedIn: 'root' })
export class UploadServerApis extends ServerApis {
  /** Takes what stands behind "base64," in a data URL. */
  uploadImageBase64(base64ImageData: string): Observable<string> {
    return this.upload('upload/uploadImageBase64', { base64ImageData });
  }

  /** Takes the whole data URL, which tells the kind of file. */
  uploadFileBase64(base64Data: string): Observable<string> {
    return this.upload('upload/uploadFileBase64', { base64Data });
  }

  /** Takes the file's text, percent-encoded, as nothing but a text arrives unchanged everywhere. */
  protected uploadFile(fileSuffix: string, data: string, uploadType: string): Observable<string> {
    return this.upload('upload/uploadFile', { fileSuffix, data, uploadType });
  }

  /** An upload without an address has failed: whoever stored it would lose the picture that was there before. */
  private upload(url: string, params: object): Observable<string> {
    const time = settings.timeLimits.upload + Math.ceil(String(Object.values(params)).length / SLOWEST);
    const context = new HttpContext().set(TIME_LIMIT, time);
    return this.reply<{ fileUrl?: string } | undefined>('POST', 'e', url, params, context).pipe(
      map(({ data }) => {
        if (!data?.fileUrl) throw new Error(`${url}: the reply brought no address`);
        return data.fileUrl;
      }),
    );
  }
}

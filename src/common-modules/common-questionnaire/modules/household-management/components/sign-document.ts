import type { ElementRef } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, defer, map, switchMap } from 'rxjs';
import { documentPicture } from './document-picture';

/**
 * Has a part of the page stored as the user has filled it in and signed it, and says whether it is:
 *
 *     private readonly signDocument = signDocument();
 *
 *     const isSigned = await this.signDocument(region, (picture) => this.server.upload(picture), (fileUrl) => this.server.record(fileUrl));
 */
export function signDocument() {
  const send = underLoading();
  const texts = { message: '处理中, 请稍后...', success: '提交成功', failure: '提交错误', onlySets: true };
  return async (
    region: ElementRef<HTMLElement> | undefined,
    upload: (picture: string) => Observable<string>,
    record: (fileUrl: string) => Observable<unknown>,
  ): Promise<boolean> => {
    const sign = () =>
      defer(() => upload(documentPicture(region!.nativeElement))).pipe(
        switchMap(record),
        map(() => true),
      );
    return !!(await send(sign, texts));
  };
}

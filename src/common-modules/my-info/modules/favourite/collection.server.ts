/*
 * Fetches one page of the user's collected articles, the first ten unless the caller names another
 * page or size.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { InformationItem } from '@shared/components/information-list/information-list.component';

@Injectable({ providedIn: 'root' })
export class CollectionServer extends ServerApis {
  collectionList(pageNum = 1, pageSize = 10) {
    return this.rows<InformationItem>('POST', 'h', 'collection/list', { pageNum, pageSize });
  }
}

/*
 * Fetches a home's articles in two steps: the labels first, then one page of articles under a
 * label's id.
 */
import { ServerApis } from '@core/http/server-apis';
import type { InformationItem } from '@shared/components/information-list/information-list.component';
import type { InformationLabel } from '@shared/components/label-list/label-list.component';

/** What every edition's home asks of the platform: the articles under their labels. */
export abstract class HomeServerApis extends ServerApis {
  labelList() {
    return this.rows<InformationLabel>('POST', 'h', 'artLabel/list');
  }

  /**
   * EditionHomePage passes the label's id alone and so asks for page 1 with ten articles.
   */
  list(labelId?: InformationLabel['labelId'], pageNum = 1, pageSize = 10) {
    return this.rows<InformationItem>('POST', 'h', 'artArticle/list', { labelId, pageNum, pageSize });
  }

  detail(params: object) {
    return this.reply('POST', 'h', 'artArticle/detail', params);
  }
}

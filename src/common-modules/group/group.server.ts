import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { ArticleItem } from '@shared/articles/article-item';
import type { PageRequest } from '@shared/lists/paged-list';
import type { CircleDoctor, ExpertCircle, MyCircles } from './communities/community';

/**
 * The communities as every feature that shows them asks for them. Each subject has a server class of its own in its
 * folder.
 */
@Injectable({ providedIn: 'root' })
export class GroupServer extends ServerApis {
  myCircleList() {
    return this.reply<MyCircles>('PUT', 'h', 'expertCircle/myCircleList');
  }

  /** The communities of a doctor. */
  getCircleList(query: PageRequest & { userId?: Id }) {
    return this.reply<{ list?: ExpertCircle[] | null }>('POST', 'g', 'expertCircle/getCircleList', query);
  }

  getCircleDetail(expertCircleId: Id) {
    return this.reply<ExpertCircle>('POST', 'g', 'circle/getCircleDetail', { expertCircleId });
  }

  getCircleDoctorList(query: PageRequest & { circleId: Id }) {
    return this.reply<{ list?: CircleDoctor[]; msg?: string }>('POST', 'g', 'circle/getCircleDoctorList', query);
  }

  /** `circleQAType` "2" are the articles. */
  getCircleQAList(
    query: PageRequest & { expertCircleId: Id; sortName: string; sortOrder: 'asc' | 'desc'; circleQAType: string },
  ) {
    return this.reply<{ questionArticles?: { article: ArticleItem }[] | null }>(
      'POST',
      'g',
      'circle/getCircleQAList',
      query,
    );
  }
}

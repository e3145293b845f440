import { answersFor, pageOf } from '../framework/operation';
import type { HomeServerApis } from '../../src/shared/home/home.server';
import { articleRow, articles, authorOf } from './records';

const answer = answersFor<HomeServerApis>();

const labels = ['推荐', '慢病管理', '用药指导', '健康饮食', '心理健康', '运动康复'];

/** The articles of the homes, by their labels. */
export const informationOperations = [
  answer('labelList', 'POST', 'h', 'artLabel/list', () => ({
    list: labels.map((labelName, index) => ({ labelId: index + 1, labelName })),
  })),

  // Their page shows texts, so what stands elsewhere is left to the communities.
  answer('list', 'POST', 'h', 'artArticle/', ({ labelId, ...page }, { world }) => {
    const listed = articles(world).filter(
      (article) => !article.contentLink && (!labelId || article.labelId === Number(labelId)),
    );
    return pageOf(listed, page).map((article) => ({
      ...articleRow(article),
      labelId: article.labelId,
      type: article.type,
      author: authorOf(world, article).name,
      images: article.images.split(',')[0],
    }));
  }),
];

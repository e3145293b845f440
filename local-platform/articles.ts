/*
 * Builds a fixed table of sample articles into rows and serves them, with their labels, to two
 * list requests. The table holds no ids or author names: articleList adds both on each call,
 * looking up numbered authors in the given world. The list request and articlesBy both start from
 * those rows and filter afterwards, so an article has the same id in either.
 */
import type { PageRequest } from '../src/shared/lists/paged-list';
import { daysAgo } from './framework/days';
import { operation, pageOf } from './framework/operation';
import type { World } from './framework/world';
import { accountOf } from './people/accounts';

/**
 * A label's id is its place here plus one, and the table's first column refers to it: 用药指导 stands
 * third, so rows with 3 belong to it. Add new labels at the end, or existing rows change label.
 */
const labels = ['推荐', '慢病管理', '用药指导', '健康饮食', '心理健康', '运动康复'];

/** The author is one of the platform's people or an office; `picture` names a drawing in `public/i/articles`. */
const articles: [
  label: number,
  title: string,
  author: number | string,
  type: string,
  readNumber: number,
  picture: string,
][] = [
  [1, '体检报告上的箭头，哪些需要马上看医生？', 2001, '', 12840, 'report'],
  [1, '关于春节期间线上问诊服务安排的通知', '平台运营中心', '官方通知', 0, 'notice'],
  [1, '血压总在清晨升高？先看看这五个习惯', 2002, '', 9631, 'pressure'],
  [1, '冬季流感疫苗预约已开放', '江州市第一人民医院', '广告', 0, 'vaccine'],
  [1, '化验单拍照上传，怎样拍得更清楚', '健康小助手', '', 5217, 'photo'],
  [2, '糖尿病患者的一天：监测、饮食与运动如何安排', 2001, '', 8102, 'sugar'],
  [2, '肾移植术后第一年，这些指标要按时复查', 2001, '', 7406, 'checkup'],
  [2, '高血压合并高尿酸，饮食上应当注意什么', 2002, '', 4310, 'pressure'],
  [3, '抗排异药漏服一次怎么办', 3001, '', 6625, 'pills'],
  [3, '二甲双胍饭前吃还是饭后吃', 3001, '', 11093, 'pills'],
  [4, '低盐不等于没味道：六道家常菜的做法', '营养科', '', 3987, 'meal'],
  [5, '久病之后，如何与焦虑相处', '心理科', '', 2874, 'calm'],
  [6, '膝关节不好，还能快走吗', '康复科', '', 5120, 'walk'],
];

/**
 * The id comes from the row's place before filtering, so the third row is 9003 in any filtered
 * list.
 */
const articleList = (world: World) =>
  articles.map(([labelId, title, author, type, readNumber, picture], index) => ({
    id: 9001 + index,
    labelId,
    title,
    author: typeof author === 'number' ? accountOf(world, author).name : author,
    type,
    readNumber,
    images: `/api/i/articles/${picture}.svg`,
  }));

/** The articles of one author, or of all, as communities list them. */
export const articlesBy = (world: World, name?: string) =>
  articleList(world)
    .filter(({ author }) => !name || author === name)
    .map((article, index) => ({ ...article, content: article.title, createTime: `${daysAgo(index + 1)} 10:00:00` }));

/**
 * A missing or zero labelId lists all articles.
 */
export const articleOperations = [
  operation('POST', 'h', 'artLabel/list', () => ({
    list: labels.map((labelName, index) => ({ labelId: index + 1, labelName })),
  })),

  operation<PageRequest & { labelId?: number }>('POST', 'h', 'artArticle/list', (params, { world }) =>
    pageOf(
      articleList(world).filter(({ labelId }) => !params.labelId || labelId === Number(params.labelId)),
      params,
    ),
  ),
];

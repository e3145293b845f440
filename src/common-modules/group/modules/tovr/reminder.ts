import type { Id } from '@core/http/server-reply';
import { type ArticleItem, withCover } from '@shared/articles/article-item';
import type { QuestionnaireTemplate } from '../../questionnaires/questionnaire';

/** What an item of a reminder is about. May come as text: compare the numbers. */
export enum RemindRelationType {
  Content = 1,
  Medicine = 2,
  ReturnVisit = 3,
  Questionnaire = 4,
  Article = 5,
}

/** For whom a reminder is, and after which question. Every page hands a copy of it on to the next. */
export interface ReminderParams {
  circleId: Id;
  consigneeUserId: Id;
  ecQuestionId: Id;
  /** The reminder, once the server has one. */
  remindMainId?: Id;
}

/** An item as a page saves it. */
export interface RemindDetailForm {
  /** The questionnaire's template or the article. */
  relationId?: Id;
  content?: string;
  /** The day, or "" where `intervalDays` counts. Its month and day may have one digit. */
  realTime?: string;
  intervalDays?: number;
  /** What the item showed when it was saved, as JSON. */
  otherJsonContent?: string;
}

export interface RemindDetail extends RemindDetailForm {
  id: Id;
  relationType: RemindRelationType | string;
}

/** The reminder that the doctor is composing. */
export interface RemindMain {
  exists: boolean;
  remindMainId?: Id;
  remindDetailList?: RemindDetail[] | null;
}

type TemplateSnapshot = Pick<QuestionnaireTemplate, 'tagList' | 'name' | 'templateType'>;

/** An item with what it showed when it was saved. */
export interface RemindItem extends RemindDetail {
  kind: RemindRelationType;
  template?: TemplateSnapshot;
  article?: ArticleItem;
}

export function remindItem(detail: RemindDetail): RemindItem {
  const kind = Number(detail.relationType);
  const snapshot = snapshotOf(detail);
  return {
    ...detail,
    kind,
    ...(kind === RemindRelationType.Questionnaire && { template: snapshot as TemplateSnapshot }),
    ...(kind === RemindRelationType.Article && {
      article: withCover({ ...(snapshot as ArticleItem), id: detail.relationId! }),
    }),
  };
}

/** One that cannot be read must not take the other items off the screen. */
function snapshotOf({ otherJsonContent }: RemindDetail): object {
  try {
    return (JSON.parse(otherJsonContent || '{}') as object | null) ?? {};
  } catch {
    return {};
  }
}

import { inject } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import { OwnStorage } from '@core/state/own-storage';
import type { UnansweredContent } from './template';

export interface FilledQuestionnaire {
  templateId: Id;
  /** The answers, as JSON. */
  content: string;
}

/** What all programmes ask of the questionnaire server. Each of them says what goes along. */
export abstract class QuestionnaireServer extends ServerApis {
  protected readonly storage = inject(OwnStorage);

  /** The respondent whom the server has registered last from this phone. */
  protected get authorInfoId(): Id | null {
    return this.storage.getItem<Id>('authorInfoId');
  }

  protected questionnaireContent(query: { templateId: Id; authorInfoId?: Id | null }) {
    return this.dataOrRefusal<UnansweredContent>(
      'GET',
      'o',
      'questionnaire/getQuestionnaireContentByTemplateId',
      query,
    );
  }
}

import { inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { pagedList } from '@shared/lists/paged-list';
import { GroupQuestionnaireServer } from './questionnaire.server';

/** Told by the pages on which a template was saved, copied or deleted. */
export const templatesChanged = 'question-b:update';

export type TemplateSearch = ReturnType<typeof templateSearch>;

/**
 * The doctor's templates together with those of the cloud, to be searched by name. Whenever one has changed, they start
 * over without a search text.
 */
export function templateSearch() {
  const server = inject(GroupQuestionnaireServer);
  const stateService = inject(StateService);

  const list = pagedList(
    (page, templateName: string) => {
      const { userId } = stateService.getState(userDetailInfoState.stateName);
      return server.findQuestionnaireTemplateListOfPage({ templateName, userId, ...page });
    },
    { query: '', pageSize: 20 },
  );
  const search = {
    /** What stands in the search field. */
    text: '',
    list,
    restart: () => {
      search.text = '';
      return list.search('');
    },
  };
  whenPublished(templatesChanged, () => search.restart());
  return search;
}

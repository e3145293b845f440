import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { HelpCatalogue } from './topics/help-template';

/** The topic that a page was opened with: its title, and what this catalogue has to say about it. */
export function openedTopic(catalogue: HelpCatalogue) {
  const { title, type: introductionType } =
    inject(AppNavController).getParams<'help-center/app-help-introduction'>() ?? {};
  return {
    title: title || '帮助中心',
    templates: catalogue.filter(([type]) => type === introductionType).map(([, template]) => template),
  };
}

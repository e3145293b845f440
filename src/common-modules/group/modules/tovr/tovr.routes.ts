/*
 * Maps addresses to lazily loaded pages and gives the navigation the types of their parameters.
 * Five of the pages stand behind a guard that `needs` builds from parameter names. `TOVRModule`
 * spreads the array into its own child routes, so an entry added here appears there as well. The
 * `PageParams` at the end are types alone and change nothing at run time.
 */
import type { Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { TimedTemplate } from './pages/questionnaire-set-time/questionnaire-set-time.page';
import type { ReminderArticleParams } from './pages/reminder-article/reminder-article.page';
import type { ReminderParams } from './reminder';

/** The pages of the follow-up reminders, by their addresses below "group/tovr" and "group". */
export const reminderRoutes: Routes = [
  {
    path: 'tovr-home',
    // The import runs when the route is opened, which keeps the page out of the code loaded at
    // first. The type imports above are erased and do not undo that.
    loadComponent: () => import('./pages/tovr-home/tovr-home.page').then((page) => page.TovrHomePage),
  },
  {
    path: 'new-reminder',
    loadComponent: () => import('./pages/new-reminder/new-reminder.page').then((page) => page.NewReminderPage),
  },
  {
    path: 'reminder-medicine',
    canActivate: [needs('circleId', 'consigneeUserId', 'ecQuestionId')],
    loadComponent: () =>
      import('./pages/reminder-medicine/reminder-medicine.page').then((page) => page.ReminderMedicinePage),
  },
  {
    path: 'reminder-return-visit',
    canActivate: [needs('circleId', 'consigneeUserId', 'ecQuestionId')],
    loadComponent: () =>
      import('./pages/reminder-return-visit/reminder-return-visit.page').then((page) => page.ReminderReturnVisitPage),
  },
  {
    path: 'reminder-article',
    canActivate: [needs('circleId', 'consigneeUserId', 'ecQuestionId')],
    loadComponent: () =>
      import('./pages/reminder-article/reminder-article.page').then((page) => page.ReminderArticlePage),
  },
  {
    path: 'reminder-questionnaire',
    canActivate: [needs('circleId', 'consigneeUserId', 'ecQuestionId')],
    loadComponent: () =>
      import('./pages/reminder-questionnaire/reminder-questionnaire.page').then(
        (page) => page.ReminderQuestionnairePage,
      ),
  },
  {
    path: 'questionnaire-set-time',
    canActivate: [needs('circleId', 'consigneeUserId', 'ecQuestionId', 'list')],
    loadComponent: () =>
      import('./pages/questionnaire-set-time/questionnaire-set-time.page').then(
        (page) => page.QuestionnaireSetTimePage,
      ),
  },
];

/**
 * Merges into the interface of the navigation module; through it
 * `getParams<'group/tovr/new-reminder'>()` in `saveItems` gives `ReminderParams`. A page listed
 * both with and without `tovr/` needs the same type twice, or one way into it would be checked
 * differently from the other.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'group/tovr/reminder-return-visit': ReminderParams;
    'group/tovr/reminder-medicine': ReminderParams;
    'group/tovr/new-reminder': ReminderParams;
    'group/new-reminder': ReminderParams;
    'group/tovr/reminder-article': ReminderArticleParams;
    'group/reminder-article': ReminderArticleParams;
    'group/tovr/reminder-questionnaire': ReminderParams;
    'group/reminder-questionnaire': ReminderParams;
    'group/tovr/questionnaire-set-time': { list: TimedTemplate[] };
    'group/questionnaire-set-time': { list: TimedTemplate[] };
  }
}

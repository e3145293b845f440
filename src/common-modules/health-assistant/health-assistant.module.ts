/*
 * Maps the paths of the health assistant to their pages and tells the navigation code which
 * parameters and answers belong to them. Apart from the redirect, each route fetches its page by a
 * dynamic import, so the code is loaded when it is first needed. The two interfaces further down
 * exist for the type checker alone: nothing ties a route to its entry there, so a path that is
 * renamed has to be changed in both places.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { RemindMedicineInfoParams } from './medicine/remind-medicine-info.page';
import type { PhysicalCategory, TreatmentRemind } from './reminder';
import type { ChosenIndex, ReminderPageParams } from './reminder-pages/reminder.page';

/** The pages of one kind of reminder are opened one after the other, and load together. */
const indicatorPages = () => import('./indicator-detection/indicator-detection.pages');
/**
 * Calling this for several routes costs one download: `import()` of a module that is already
 * loaded resolves to that same module.
 */
const habitPages = () => import('./health-habit/health-habit.pages');
const schedulePages = () => import('./schedule/schedule.pages');
const examinationPages = () => import('./examination-plan/examination-plan.pages');

/**
 * The empty path needs `pathMatch: 'full'`. By prefix, '' matches every URL, and the redirect
 * would catch the paths below it as well.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-assistant-home' },
  {
    path: 'health-assistant-home',
    // Comes from the `home` folder. The `health-assistant-home.page.ts` beside this module exports
    // a placeholder under the same class name, so dropping `home/` from the path would still
    // compile, but show that one.
    loadComponent: () => import('./home/health-assistant-home.page').then((file) => file.HealthAssistantHomePage),
  },

  {
    path: 'remind-medicine-list',
    loadComponent: () => import('./medicine/remind-medicine-list.page').then((file) => file.RemindMedicineListPage),
  },
  {
    path: 'remind-medicine-project',
    loadComponent: () =>
      import('./medicine/remind-medicine-project.page').then((file) => file.RemindMedicineProjectPage),
  },
  {
    path: 'remind-medicine-info',
    loadComponent: () => import('./medicine/remind-medicine-info.page').then((file) => file.RemindMedicineInfoPage),
  },

  {
    path: 'indicator-detection-list',
    loadComponent: () => indicatorPages().then((file) => file.IndicatorDetectionListPage),
  },
  {
    path: 'indicator-detection-detail',
    canActivate: [needs('remindId')],
    // The guard goes by the parameter's name, which differs between the kinds: `remindId` here,
    // `remindMainId` for schedules and habits, `examinationId` for examinations. Whoever opens a
    // detail page has to pass the one of its kind.
    loadComponent: () => indicatorPages().then((file) => file.IndicatorDetectionDetailPage),
  },
  {
    path: 'indicator-detection-update',
    // Unlike the detail path, this one has no `needs` guard, so the router lets it open without a
    // `remindId`.
    loadComponent: () => indicatorPages().then((file) => file.IndicatorDetectionUpdatePage),
  },
  {
    path: 'indicator-detection-index-tree',
    // The chooser has a file of its own outside `indicatorPages`, so opening the list does not
    // request it.
    loadComponent: () =>
      import('./indicator-detection/indicator-detection-index-tree.page').then(
        (file) => file.IndicatorDetectionIndexTreePage,
      ),
  },

  { path: 'schedule-list', loadComponent: () => schedulePages().then((file) => file.ScheduleListPage) },
  {
    path: 'schedule-detail',
    canActivate: [needs('remindMainId')],
    loadComponent: () => schedulePages().then((file) => file.ScheduleDetailPage),
  },
  { path: 'schedule-update', loadComponent: () => schedulePages().then((file) => file.ScheduleUpdatePage) },

  { path: 'health-habit-list', loadComponent: () => habitPages().then((file) => file.HealthHabitListPage) },
  {
    path: 'health-habit-detail',
    canActivate: [needs('remindMainId')],
    loadComponent: () => habitPages().then((file) => file.HealthHabitDetailPage),
  },
  { path: 'health-habit-update', loadComponent: () => habitPages().then((file) => file.HealthHabitUpdatePage) },

  {
    path: 'examination-plan-list',
    loadComponent: () => examinationPages().then((file) => file.ExaminationPlanListPage),
  },
  {
    path: 'examination-plan-detail',
    canActivate: [needs('examinationId')],
    loadComponent: () => examinationPages().then((file) => file.ExaminationPlanDetailPage),
  },
  {
    path: 'examination-plan-update',
    loadComponent: () => examinationPages().then((file) => file.ExaminationPlanUpdatePage),
  },
  {
    path: 'examination-plan-index-tree',
    loadComponent: () =>
      import('./examination-plan/examination-plan-index-tree.page').then((file) => file.ExaminationPlanIndexTreePage),
  },

  {
    path: 'application-recommendation-list',
    loadComponent: () =>
      import('./application-recommendation/application-recommendation-list.page').then(
        (file) => file.ApplicationRecommendationListPage,
      ),
  },
  {
    path: 'application-recommendation-detail',
    canActivate: [needs('id')],
    loadComponent: () =>
      import('./application-recommendation/application-recommendation-detail.page').then(
        (file) => file.ApplicationRecommendationDetailPage,
      ),
  },
];

declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-assistant/indicator-detection-detail': ReminderPageParams;
    'health-assistant/indicator-detection-update': ReminderPageParams;
    'health-assistant/schedule-detail': ReminderPageParams;
    'health-assistant/schedule-update': ReminderPageParams;
    'health-assistant/health-habit-detail': ReminderPageParams;
    'health-assistant/health-habit-update': ReminderPageParams;
    'health-assistant/examination-plan-detail': ReminderPageParams;
    'health-assistant/examination-plan-update': ReminderPageParams;
    'health-assistant/remind-medicine-info': RemindMedicineInfoParams;
    'health-assistant/examination-plan-index-tree': { ids?: string };
    'health-assistant/application-recommendation-detail': { id: Id };
  }

  // What a page passes to `pop()` for the one that opened it. An opener must also expect no
  // answer: `remind-medicine-info` pops with nothing when the user goes back to choose another
  // plan, and with a `detailList` alone when it was given `remindData`.
  interface PageAnswers {
    /** A reminder of a recommended plan, as it was changed there. */
    'health-assistant/remind-medicine-info': TreatmentRemind;
    'health-assistant/indicator-detection-update': TreatmentRemind;
    'health-assistant/schedule-update': TreatmentRemind;
    'health-assistant/health-habit-update': TreatmentRemind;
    'health-assistant/examination-plan-update': TreatmentRemind;
    'health-assistant/indicator-detection-index-tree': ChosenIndex;
    'health-assistant/examination-plan-index-tree': PhysicalCategory[];
  }
}

/** Reminders of five kinds, written one by one or taken over from a recommended plan. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthAssistantModule {}

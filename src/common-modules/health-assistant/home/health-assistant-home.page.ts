/*
 * Holds what the entry page of the health assistant shows: a tile for each of the five kinds of
 * reminder, and the navigation controller and ribbon icon for its template.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import calendar from '@icons/calendar.svg';
import clipboard from '@icons/clipboard.svg';
import leaf from '@icons/leaf.svg';
import ribbon from '@icons/ribbon.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { homeTiles } from '@theme/home-tiles';

/** Leads to the reminders of each kind, and to plans that bring several at once. */
@Component({
  selector: 'health-assistant-home-page',
  imports: [AppSharedModule],
  templateUrl: './health-assistant-home.page.html',
  styleUrl: './health-assistant-home.page.css',
})
export class HealthAssistantHomePage {
  readonly appNavCtrl = inject(AppNavController);

  readonly ribbon = ribbon;
  /**
   * Each `page` repeats a path of `HealthAssistantModule`, so both change together. The first two
   * tiles take their remaining fields from `homeTiles`, spread last, so that a key of the same
   * name there would win.
   */
  readonly tiles = [
    { title: '用药提醒', page: 'remind-medicine-list', ...homeTiles['remind-medicine-list'] },
    { title: '指标监测', page: 'indicator-detection-list', ...homeTiles['indicator-detection-list'] },
    { title: '日程提醒', page: 'schedule-list', icon: calendar, hue: 'hue-blue' },
    { title: '健康习惯', page: 'health-habit-list', icon: leaf, hue: 'hue-teal' },
    { title: '体检方案', page: 'examination-plan-list', icon: clipboard, hue: 'hue-violet' },
  ];
}

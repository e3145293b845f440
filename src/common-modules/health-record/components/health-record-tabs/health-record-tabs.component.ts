/*
 * Switches between the three main pages of the record and hands the same page state from one to
 * the next. The tab handlers all go through `open`, which does nothing for the active tab and
 * otherwise replaces the current page.
 */
import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import calculator from '@icons/calculator.svg';
import {
  HealthRecordAccessPermission,
  type HealthRecordPageState,
} from '@shared/health-record/health-record-page-state';

/**
 * Each name is also the last part of a route: 'data-update-entrance' leads to
 * 'health-record/data-update-entrance'. Renaming one means renaming the route and its key in
 * `PageParams` as well.
 */
type HealthRecordTab = 'health-record-overview' | 'data-update-entrance' | 'data-detail-entrance';

/** The tab bar of the whole record. A tab's page replaces the one before, so going back leaves the record. */
@Component({
  selector: 'health-record-tabs-component',
  imports: [IonIcon, IonLabel, IonTabBar, IonTabButton],
  templateUrl: './health-record-tabs.component.html',
})
export class HealthRecordTabsComponent {
  private readonly appNavCtrl = inject(AppNavController);

  readonly icons = { calculator };

  @Input({ required: true }) activeTab!: HealthRecordTab;
  @Input() healthRecordPageState?: HealthRecordPageState;

  get canUpdate(): boolean {
    // Without a page state the left side is undefined, so nothing can be updated.
    return this.healthRecordPageState?.permissionReportIndex === HealthRecordAccessPermission.Write;
  }

  tabHealthRecordOverview(): void {
    this.open('health-record-overview');
  }

  tabDataUpdateEntrance(): void {
    this.open('data-update-entrance');
  }

  tabDataDetailEntrance(): void {
    this.open('data-detail-entrance');
  }

  private open(tab: HealthRecordTab): void {
    // A tap on the tab already shown would otherwise replace the page with itself.
    if (tab === this.activeTab) return;
    const { healthRecordPageState } = this;
    // The state has to go along, because the routes of all three pages are guarded by
    // `needs('healthRecordPageState')`.
    void this.appNavCtrl.replace(`health-record/${tab}`, { healthRecordPageState });
  }
}

import { Directive, ViewChild } from '@angular/core';
import type { ViewDidEnter, ViewDidLeave, ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import informationCircle from '@icons/information-circle.svg';
import people from '@icons/people.svg';
import { DrawnIconDirective } from '@shared/pictures/drawn-icon.directive';
import { ShellTabsComponent } from './shell-tabs.component';

interface ShellTab {
  /** The address below the shell, and the feature that it loads. */
  route: string;
  label: string;
  icon: string;
}

/** What the template that the shells share is made of. */
export const tabShellImports = [ShellTabsComponent, IonTabBar, IonTabButton, DrawnIconDirective];

/** The tabs that the shells with a whole tab bar have in common. */
export const groupTab: ShellTab = { route: 'group', label: '智慧社区', icon: informationCircle };
export const myInfoTab: ShellTab = { route: 'my-info', label: '我的', icon: people };

/** A page with the tab bar at its foot, whose tabs hold an edition's home, the communities and the user's own area. */
@Directive()
export abstract class TabShellPage implements ViewWillEnter, ViewDidEnter, ViewWillLeave, ViewDidLeave {
  /** In the order of the tab bar. */
  abstract readonly tabs: ShellTab[];

  @ViewChild(ShellTabsComponent) private readonly ionTabs!: ShellTabsComponent;
  private entered = false;

  ionViewWillEnter(): void {
    if (this.entered) this.tellActiveTab('ionViewWillEnter');
  }

  ionViewDidEnter(): void {
    if (this.entered) this.tellActiveTab('ionViewDidEnter');
    // The first time, the page of the tab enters by itself.
    this.entered = true;
  }

  ionViewWillLeave(): void {
    this.tellActiveTab('ionViewWillLeave');
  }

  ionViewDidLeave(): void {
    this.tellActiveTab('ionViewDidLeave');
  }

  /** When another page covers the shell, and when it closes again, the screen framework tells only the shell. */
  private tellActiveTab(event: string): void {
    const { outlet } = this.ionTabs;
    outlet.getLastRouteView(outlet.getActiveStackId())?.element.dispatchEvent(new CustomEvent(event));
  }
}

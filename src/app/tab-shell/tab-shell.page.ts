import { Directive, ViewChild } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { ShellTabsComponent } from './shell-tabs.component';

export interface ShellTab {
  /** The address below the shell, and the feature that it loads. */
  route: string;
  label: string;
  icon: string;
}

/** What the template that the shells share is made of. */
export const tabShellImports = [ShellTabsComponent, IonTabBar, IonTabButton, IonIcon];

/** The tabs that the shells with a whole tab bar have in common. */
export const groupTab: ShellTab = { route: 'group', label: '智慧社区', icon: 'information-circle' };
export const myInfoTab: ShellTab = { route: 'my-info', label: '我的', icon: 'contacts' };

/** A page with the tab bar at its foot, whose tabs hold an edition's home, the communities and the user's own area. */
@Directive()
export abstract class TabShellPage implements ViewDidEnter {
  /** In the order of the tab bar. */
  abstract readonly tabs: ShellTab[];

  @ViewChild(ShellTabsComponent) private readonly ionTabs!: ShellTabsComponent;
  private entered = false;

  /**
   * Back from a page above the shell, only the shell is told so by the screen framework. It passes that on to the page
   * of the active tab, which then shows what has changed meanwhile.
   */
  async ionViewDidEnter(): Promise<void> {
    if (!this.entered) {
      this.entered = true;
      return;
    }
    try {
      const page = this.ionTabs.outlet.component as Partial<ViewDidEnter>;
      await page.ionViewDidEnter?.();
    } catch (error) {
      console.warn('The active tab could not be refreshed.', error);
    }
  }
}

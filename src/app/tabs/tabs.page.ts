/*
 * Gives the shared shell template its three tabs, home first; each `route` has to match a child
 * route in tabs.module.ts, or its button leads nowhere.
 */
import { Component } from '@angular/core';
import home from '@icons/home.svg';
import { TabShellPage, groupTab, myInfoTab, tabShellImports } from '../tab-shell/tab-shell.page';

/** The shell of the professional edition. */
@Component({
  selector: 'app-tabs',
  imports: tabShellImports,
  templateUrl: '../tab-shell/tab-shell.page.html',
  styleUrl: '../tab-shell/tab-shell.page.css',
})
export class TabsPage extends TabShellPage {
  readonly tabs = [{ route: 'zelkorin-app-home', label: '首页', icon: home }, groupTab, myInfoTab];
}

import { Component } from '@angular/core';
import home from '@icons/home.svg';
import { TabShellPage, groupTab, myInfoTab, tabShellImports } from '../tab-shell/tab-shell.page';

/** The shell of the public-health edition, which the app opens at start. */
@Component({
  selector: 'tabs-civoran',
  imports: tabShellImports,
  templateUrl: '../tab-shell/tab-shell.page.html',
  styleUrl: '../tab-shell/tab-shell.page.css',
})
export class TabsCivoranPage extends TabShellPage {
  readonly tabs = [{ route: 'civoran-app-home', label: '首页', icon: home }, groupTab, myInfoTab];
}

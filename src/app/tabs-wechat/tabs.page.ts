import { Component } from '@angular/core';
import home from '@icons/home.svg';
import { TabShellPage, tabShellImports } from '../tab-shell/tab-shell.page';

/** The shell of the WeChat web build. Communities and the own area open inside it, but have no button. */
@Component({
  selector: 'app-tabs',
  imports: tabShellImports,
  templateUrl: '../tab-shell/tab-shell.page.html',
  styleUrl: '../tab-shell/tab-shell.page.css',
})
export class TabsPage extends TabShellPage {
  readonly tabs = [{ route: 'zelkorin-wechat-home', label: '首页', icon: home }];
}

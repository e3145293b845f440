/*
 * Binds the mall's four main pages to the shared footer tabs. A page names itself in `moduleName`,
 * which picks the current tab out of `tabs`; without it no tab is current. The address that a tap
 * chooses goes to the navigation controller's `switchTo`.
 */
import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import cart from '@icons/cart.svg';
import cartOutline from '@icons/cart-outline.svg';
import grid from '@icons/grid.svg';
import gridOutline from '@icons/grid-outline.svg';
import person from '@icons/person.svg';
import personOutline from '@icons/person-outline.svg';
import storefront from '@icons/storefront.svg';
import storefrontOutline from '@icons/storefront-outline.svg';
import { FooterTabsComponent } from '@shared/components/footer-tabs/footer-tabs.component';

/**
 * The keys are the values that `moduleName` accepts, and their order is that of the tabs on the
 * screen. Each address must match a route of the mall.
 */
const tabs = {
  home: { label: '首页', address: 'mall/mall-home', icon: storefrontOutline, markedIcon: storefront },
  menu: { label: '分类', address: 'mall/mall-menu', icon: gridOutline, markedIcon: grid },
  'shopping-cart': { label: '购物车', address: 'mall/shopping-cart', icon: cartOutline, markedIcon: cart },
  'my-info': { label: '我的', address: 'mall/mall-my-info', icon: personOutline, markedIcon: person },
};

/** The foot of the mall's main pages. What a page puts inside stands above the tabs. */
@Component({
  selector: 'mall-footer-tabs-component',
  imports: [FooterTabsComponent],
  template: `
    <footer-tabs
      label="商城"
      [tabs]="all"
      [current]="moduleName && tabs[moduleName]"
      (choose)="appNavCtrl.switchTo($event)"
    >
      <ng-content />
    </footer-tabs>
  `,
})
export class MallFooterTabsComponent {
  readonly tabs = tabs;
  /**
   * Made once, so the footer keeps getting the same array, and its current tab is one of these
   * very objects.
   */
  readonly all = Object.values(tabs);
  readonly appNavCtrl = inject(AppNavController);

  /** The tab of the page itself. */
  @Input() moduleName?: keyof typeof tabs;
}

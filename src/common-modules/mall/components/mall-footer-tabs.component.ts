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
import { AppSharedModule } from '@shared/app-shared.module';

const tabs = [
  { name: 'home', label: '首页', address: 'mall/mall-home', icon: storefrontOutline, markedIcon: storefront },
  { name: 'menu', label: '分类', address: 'mall/mall-menu', icon: gridOutline, markedIcon: grid },
  { name: 'shopping-cart', label: '购物车', address: 'mall/shopping-cart', icon: cartOutline, markedIcon: cart },
  { name: 'my-info', label: '我的', address: 'mall/mall-my-info', icon: personOutline, markedIcon: person },
] as const;

/** The foot of the mall's main pages. What a page puts inside stands above the tabs. */
@Component({
  selector: 'mall-footer-tabs-component',
  imports: [AppSharedModule],
  template: `
    <ion-footer>
      <ng-content />
      <nav aria-label="商城">
        @for (tab of tabs; track tab.name) {
          <button
            type="button"
            [attr.aria-current]="tab.name === moduleName ? 'page' : null"
            (click)="appNavCtrl.switchTo(tab.address)"
          >
            <ion-icon [icon]="tab.name === moduleName ? tab.markedIcon : tab.icon" aria-hidden="true" />
            {{ tab.label }}
          </button>
        }
      </nav>
    </ion-footer>
  `,
  styles: `
    ion-footer {
      padding-bottom: var(--ion-safe-area-bottom, 0);
      background: var(--surface);
    }
    nav {
      display: flex;
      border-top: 1px solid var(--line);
    }
    button {
      display: flex;
      flex: 1;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      min-height: calc(26px + 1.5rem);
      color: var(--text-muted);
      font-size: 0.8125rem;
      line-height: 1.3;
    }
    button[aria-current] {
      color: var(--accent);
      font-weight: 500;
    }
    ion-icon {
      font-size: 24px;
    }
  `,
})
export class MallFooterTabsComponent {
  readonly tabs = tabs;
  readonly appNavCtrl = inject(AppNavController);

  /** The tab of the page itself. */
  @Input() moduleName?: (typeof tabs)[number]['name'];
}

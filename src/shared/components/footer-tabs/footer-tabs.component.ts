import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

export interface FooterTab {
  label: string;
  address: string;
  icon: string;
  /** In place of `icon` on the tab's own page. */
  markedIcon: string;
}

/** Pages that lie side by side, at the foot of each of them. What a page puts inside stands above the tabs. */
@Component({
  selector: 'footer-tabs',
  imports: [AppSharedModule],
  template: `
    <ion-footer>
      <ng-content />
      <nav [attr.aria-label]="label">
        @for (tab of tabs; track tab.address) {
          <button
            type="button"
            [attr.aria-current]="tab === current ? 'page' : null"
            (click)="choose.emit(tab.address)"
          >
            <ion-icon [icon]="tab === current ? tab.markedIcon : tab.icon" aria-hidden="true" />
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
export class FooterTabsComponent {
  @Input({ required: true }) tabs!: readonly FooterTab[];
  /** The tab of the page itself. */
  @Input() current?: FooterTab;
  /** What the tabs belong to. */
  @Input({ required: true }) label!: string;
  @Output() readonly choose = new EventEmitter<string>();
}

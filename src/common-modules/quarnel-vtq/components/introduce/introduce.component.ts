/*
 * Fills a dialog card with a single explanatory entry, taken either from the text that the opener
 * passes or from the `measuringPrinciples` table. The inputs are read once, in `ngOnInit`, so they
 * have to be set before the dialog first renders; later changes don't reach `showData`. With
 * neither `intro` nor `key` the list stays empty, and the card shows no entry.
 */
import { Component, Input, type OnInit } from '@angular/core';
import bulb from '@icons/bulb-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { measuringPrinciples } from './measuring-principles';

interface Introduction {
  title: string;
  intro: string;
  /** It is about a value, and not about how that is measured. */
  hideTips?: boolean;
}

/** Explains how a kind of measurement works (`key`, its name), or what a value says about the body (`title`, `intro`). */
@Component({
  selector: 'introduce-component',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    <dialog-card>
      @for (entry of showData; track $index) {
        @if (!entry.hideTips) {
          <h2><ion-icon [icon]="bulb" aria-hidden="true" />检测原理</h2>
        }
        <p>
          <strong>{{ entry.title }}</strong>{{ entry.intro }}
        </p>
      }
    </dialog-card>
  `,
  styles: `
    h2 {
      display: flex;
      gap: 8px;
      align-items: center;
      margin: 0 28px 12px 0;
      font-size: var(--text-large);
      font-weight: 600;
    }
    ion-icon {
      color: var(--accent);
      font-size: 24px;
    }
    p {
      margin: 0;
    }
    strong {
      display: block;
      margin-inline-end: 28px;
    }
  `,
})
export class IntroduceComponent implements OnInit {
  readonly bulb = bulb;

  @Input() key?: string;
  @Input() title?: string;
  @Input() intro?: string;

  showData: Introduction[] = [];

  ngOnInit(): void {
    const { key, title = '', intro } = this;
    // `intro` wins: with both inputs set, the table isn't consulted. An empty `intro` counts as
    // none.
    if (intro) this.showData = [{ title, intro, hideTips: true }];
    else if (key)
      this.showData = [{ title: key, intro: measuringPrinciples[key] ?? '如需了解，请咨询健康小屋的工作人员。' }];
  }
}

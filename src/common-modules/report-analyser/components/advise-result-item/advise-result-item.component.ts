/*
 * Frames a group of abnormal values as a card whose heading folds the content away. The heading
 * counts from 1, so `adviseIndex` 0 is shown as 1. Without `advise` nothing is drawn, not even the
 * content placed inside.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { AdviceGroup } from '@shared/health-record/report-interpretation';

/** A group of abnormal values, which folds up. What belongs to it stands inside the element. */
@Component({
  selector: 'advise-result-item-component',
  imports: [AppSharedModule],
  template: `
    @if (advise) {
      <section class="card">
        <h3 class="section-title">
          <button type="button" [attr.aria-expanded]="toggle" (click)="toggle = !toggle">
            {{ adviseIndex + 1 }}&nbsp;&nbsp;{{ advise.abnormalIndexTitle }}
            <span>
              {{ toggle ? '收起' : '展开' }}
              <ion-icon [name]="toggle ? 'chevron-up' : 'chevron-down'" aria-hidden="true" />
            </span>
          </button>
        </h3>
        @if (toggle) {
          <ng-content />
        }
      </section>
    }
  `,
  styles: `
    /* Groups beyond the screen cost nothing while the user scrolls. */
    :host {
      display: block;
      content-visibility: auto;
      contain-intrinsic-size: auto 600px;
    }
    .section-title {
      margin-bottom: var(--gap-small);
    }
  `,
})
export class AdviseResultItemComponent {
  @Input() advise?: AdviceGroup;
  /** Its position, from 0. */
  @Input() adviseIndex = 0;

  /**
   * Groups start open. Folding takes the projected content out of the page but does not destroy
   * it: it belongs to the outer template and keeps its state.
   */
  toggle = true;
}

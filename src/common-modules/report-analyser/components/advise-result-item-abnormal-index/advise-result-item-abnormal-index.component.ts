/*
 * Draws one abnormal value with its result, its reference range and, where there is one, its
 * clinical significance with tappable terms. It holds no state and opens nothing itself: a tap on
 * the name sends out the index id, a tap on a term sends out the matches, and the element around
 * it decides what follows.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import type { AbnormalIndex } from '@shared/health-record/report-interpretation';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import type { KeywordMatch } from '@shared/keyword-links/keyword-link-provider';
import { JudgedValueComponent, isMeasured } from '../judged-value/judged-value.component';

/** An abnormal value: what was measured, what is normal, and what it means. */
@Component({
  selector: 'advise-result-item-abnormal-index-component',
  imports: [AppSharedModule, JudgedValueComponent, KeywordLinkContentDirective],
  template: `
    @if (detailItem; as item) {
      <button type="button" (click)="emitIndex(item.indexId)">
        {{ item.name }}
        <ion-icon name="chevron-forward" class="muted" aria-hidden="true" />
      </button>
      <p>
        <span class="muted">结果：</span>
        @if (isMeasured(item)) {
          <judged-value [value]="item" [labelled]="true" />
        }
      </p>
      <p><span class="muted">参考值：</span>{{ item.referenceValue }}</p>
      @if (item.clinicalSignificance) {
        <p class="muted">临床意义：</p>
        <div
          keywordLinkContent
          [content]="{ sourceHtml: item.clinicalSignificance, keywords: item.keywords }"
          (linkClick)="onlinkClick($event)"
        ></div>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      padding-bottom: 12px;
      border-bottom: 1px solid var(--line);
      overflow-wrap: anywhere;
    }
    button {
      display: flex;
      gap: 10px;
      align-items: center;
      justify-content: space-between;
      width: 100%;
      min-height: var(--row-height);
      font-weight: 600;
      text-align: start;
    }
    ion-icon {
      flex: none;
    }
    p {
      margin: 0 0 4px;
    }
  `,
})
export class AdviseResultItemAbnormalIndexComponent {
  /**
   * Nothing is drawn until this is set. For a value that does not count as measured, the label of
   * the result stays with nothing after it.
   */
  @Input() detailItem?: AbnormalIndex;
  /** The id of the index to show among all values. */
  @Output() readonly anchor = new EventEmitter<Id>();
  /** What a tapped term stands for. */
  @Output() readonly linkClick = new EventEmitter<KeywordMatch[]>();

  /**
   * Templates can reach only members of the component, not imports of the module, so the function
   * is made a field.
   */
  readonly isMeasured = isMeasured;

  emitIndex(indexId: Id): void {
    this.anchor.emit(indexId);
  }

  onlinkClick(items: KeywordMatch[]): void {
    // Angular outputs do not bubble up through the components, so the directive's event has to be
    // sent on by hand to reach the parent.
    this.linkClick.emit(items);
  }
}

/*
 * Draws one value of a sheet as a row: its name, an information button and the judged result, or a
 * dash where nothing was measured. The button unfolds the reference range and explanation below
 * the row.
 */
import { Component, Input } from '@angular/core';
import informationCircleOutline from '@icons/information-circle-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { InterpretedIndex } from '@shared/health-record/report-interpretation';
import { ExaminationDetailExplanationComponent } from '../examination-detail-explanation/examination-detail-explanation.component';
import { JudgedValueComponent, isMeasured } from '../judged-value/judged-value.component';

/** One value of a sheet, with its explanation at a tap. */
@Component({
  selector: 'examination-detail-component',
  imports: [AppSharedModule, ExaminationDetailExplanationComponent, JudgedValueComponent],
  template: `
    @if (itemIndex; as index) {
      <div class="row" [id]="'anchor_' + index.indexId">
        <span>
          {{ index.indexName }}
          <button
            [icon]="informationIcon"
            [label]="index.indexName + '说明'"
            [attr.aria-expanded]="showExplanation"
            (click)="showExplanation = !showExplanation"
          ></button>
        </span>
        @if (isMeasured(index)) {
          <judged-value [value]="index" />
        } @else {
          <span class="muted">——</span>
        }
      </div>
      @if (showExplanation) {
        <examination-detail-explanation-component [itemIndex]="index" />
      }
    }
  `,
  styles: `
    :host {
      display: block;
      padding-inline: var(--gap);
      border-bottom: 1px solid var(--line);
      overflow-wrap: anywhere;
    }
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--gap);
      align-items: center;
      justify-content: space-between;
      min-height: var(--row-height);
    }
    .row > :first-child {
      display: flex;
      align-items: center;
    }
    .row > :last-child {
      margin-inline-start: auto;
      text-align: end;
    }
  `,
})
export class ExaminationDetailComponent {
  /**
   * The row's element id is built from this: an `indexId` of 12 gives "anchor_12". Code that looks
   * for a row by its index id depends on that prefix.
   */
  @Input() itemIndex?: InterpretedIndex;

  /**
   * Kept for each row by itself, so several explanations can be open at once. The explanation
   * component is created on opening and destroyed on closing.
   */
  showExplanation = false;
  /**
   * A field because the template cannot see the import; it chooses between the result and the
   * dash.
   */
  readonly isMeasured = isMeasured;
  readonly informationIcon = informationCircleOutline;
}
